/*
 * Draws the buttons that a post can contain. The two exported components only choose a label and
 * an action, and `PostButton` gives them their common look and passes each press through
 * `singleAction`. Neither action is awaited, so the press handler returns at once.
 */
import { StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { openCampaignPage } from '#/features/account/campaigns/destination';
import { useSingleAction } from '#/hooks/single-action';
import { appPage } from '#/platform/sharing/store-review';
import { navigate } from '#/services/navigation';
import { ratioW } from '#/theme/scale';

import type { PieceData } from '../records';

interface Props {
  text?: string;
  onPress: () => void;
}

function PostButton({ text, onPress }: Props) {
  // This hook must stay above the early return, because React needs the same hooks in every
  // render, even if the text is missing at first.
  const { singleAction } = useSingleAction();
  // Without a text, nobody could tell what the button does.
  if (!text) return null;
  return (
    <GlobalButton
      isLinear
      text={text}
      borderRadius={ratioW(16)}
      containerStyle={styles.button}
      onPress={() => singleAction(onPress)}
    />
  );
}

export const LinkButton = ({
  btn_text,
  btn_url = '',
  is_open_webview,
}: PieceData<'REDIRECT_BUTTON'>) => (
  <PostButton
    text={btn_text}
    onPress={() => {
      // A missing flag counts as false, so the address then goes to `openCampaignPage` instead of
      // the web view screen.
      if (is_open_webview) navigate(SCREEN_NAME.WEBVIEW_SCREEN, { url: btn_url });
      else void openCampaignPage(btn_url);
    }}
  />
);

/** Opens the app's page in the store, where the learner can update it. */
export const UpdateButton = ({ btn_text }: PieceData<'UPDATE_BUTTON'>) => (
  <PostButton text={btn_text} onPress={() => void openCampaignPage(appPage())} />
);

const styles = StyleSheet.create({
  button: { width: ratioW(311), marginTop: 16, alignSelf: 'center' },
});
