import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { PracticeTopic } from '../requests';

/**
 * The topic to review. If the learner has picked it themselves, a press returns to the one that the server
 * suggests.
 */
export const HeaderPractice = ({ title, topic_name, topic_thumbnail }: PracticeTopic) => (
  <Pressable
    label={[title, topic_name].filter(Boolean).join(', ') || 'Tình huống'}
    style={styles.header}
    onPress={() => navigate(SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN)}
  >
    <Image source={topic_thumbnail} style={styles.picture} />
    <Text size={12} weight="medium" style={styles.title}>
      {title?.toUpperCase()}
    </Text>
    <Text size={22} weight="bold" style={styles.name}>
      {topic_name}
    </Text>
  </Pressable>
);

/** The placeholder of `HeaderPractice` while the topic is loading. */
export const HeaderBones = () => (
  <View style={styles.header}>
    <View style={[styles.picture, styles.bone]}>
      <Shimmer />
    </View>
    <View style={styles.titleBone}>
      <Shimmer />
    </View>
    <View style={styles.nameBone}>
      <Shimmer />
    </View>
  </View>
);

const PICTURE = ratioW(96);

const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingHorizontal: ratioW(24) },
  picture: {
    width: PICTURE,
    height: PICTURE,
    marginBottom: ratioW(12),
    borderRadius: PICTURE / 2,
    backgroundColor: CommonColors.jade_green6,
  },
  bone: { overflow: 'hidden', backgroundColor: CommonColors.transparent },
  title: { lineHeight: ratioW(20), color: CommonColors.text8, textAlign: 'center' },
  name: { lineHeight: ratioW(32), textAlign: 'center' },
  titleBone: { width: ratioW(96), height: ratioW(16), marginBottom: ratioW(8) },
  nameBone: { width: ratioW(220), height: ratioW(28) },
});
