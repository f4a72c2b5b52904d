import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';

import { taskOf } from './drill';
import { ItemAssets } from './ItemAssets';
import { ItemConversation, type SpokenLine } from './ItemConversation';

interface Props extends SpokenLine {
  /**
   * Called when the picture has loaded or the video has ended, when either has failed, or when the picture
   * takes too long.
   */
  onFinish: () => void;
}

/** A message of the conversation, which rises into its place. */
export const ReflexItem = ({ onFinish, ...line }: Props) => (
  <ElementAnimation isShow duration={500}>
    {taskOf(line.data) === 'watch' ? (
      <View style={line.data.owner === 'user' ? styles.right : styles.left}>
        <ItemAssets url={line.data.content_en ?? ''} onFinish={onFinish} />
      </View>
    ) : (
      <ItemConversation {...line} />
    )}
  </ElementAnimation>
);

const styles = StyleSheet.create({
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
});
