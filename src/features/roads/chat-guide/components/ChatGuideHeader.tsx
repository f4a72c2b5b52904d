import { StyleSheet } from 'react-native';

import { ChatHeader } from '#/components/chat/ChatHeader';
import { ReportIconButton } from '#/features/feedback/reports-and-surveys/ReportIconButton';
import { Image } from '#/platform/drawing/image';
import { openLearnHome } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  uri?: string;
  name?: string;
  /** The bot's mood, shown below its name. */
  status?: string;
  handleReport: () => void;
}

export const ChatGuideHeader = ({ uri, name, status, handleReport }: Props) => (
  <ChatHeader
    picture={!!uri && <Image source={uri} style={styles.picture} />}
    name={name}
    mark="sparkles"
    status={status}
    onBack={openLearnHome}
  >
    <ReportIconButton onPress={handleReport} />
  </ChatHeader>
);

const styles = StyleSheet.create({
  picture: {
    width: ratioW(40),
    height: ratioW(40),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white1,
  },
});
