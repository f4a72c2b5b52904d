import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { TrackedVideoPlayer } from '#/media/players/tracked-players';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { PageProps } from './beats';
import { OnePlace } from './page-layout';
import { TextColor } from './TextColor';

/**
 * The first page of a structure's introduction: a silent clip of a situation, and below it a group of lines,
 * which a second group later replaces.
 */
export function ClipPage({ data, cues, beat }: PageProps) {
  return (
    <View style={styles.page}>
      {!!data.video && (
        <View style={styles.frame}>
          <TrackedVideoPlayer
            source={{ uri: data.video }}
            muted
            repeat
            paused={beat >= cues.lead}
            resizeMode="cover"
            style={styles.clip}
          />
        </View>
      )}
      <OnePlace>
        <Group
          lines={data.text_1_screen_1}
          picture={data.emotion_1_screen_1}
          shown={beat < cues.secondLines ? beat - cues.firstLines + 1 : 0}
        />
        <Group
          lines={data.text_2_screen_1}
          picture={data.emotion_2_screen_1}
          shown={beat - cues.secondLines + 1}
        />
      </OnePlace>
    </View>
  );
}

interface GroupProps {
  lines?: string[];
  picture?: string;
  /** How many elements of the group have entered: first each line, then the picture. */
  shown: number;
}

const Group = ({ lines, picture, shown }: GroupProps) => (
  <>
    {lines?.map((line, index) => (
      <ElementAnimation key={index} isShow={index < shown}>
        <TextColor text={line} />
      </ElementAnimation>
    ))}
    {!!picture && (
      <ElementAnimation isShow={shown > (lines?.length ?? 0)}>
        <Picture source={{ uri: picture }} alt="" contentFit="contain" style={styles.emotion} />
      </ElementAnimation>
    )}
  </>
);

const styles = StyleSheet.create({
  page: { paddingVertical: ratioH(32) },
  frame: {
    height: ratioW(163),
    marginHorizontal: ratioW(32),
    marginBottom: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
    overflow: 'hidden',
  },
  clip: { width: '100%', height: '100%' },
  emotion: { alignSelf: 'center', width: ratioW(64), height: ratioW(64), marginTop: ratioW(16) },
});
