import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';

interface Props {
  thumbnail?: string;
  /** A small line above the title. */
  subTitle?: string;
  title?: string;
  groups?: { icon?: string; caption?: string; name?: string }[];
  /** The button below the content. */
  children: ReactNode;
}

/** A topic and what the learner will meet in it (`groups`), shown in the white sheet of `MascotSheet`. */
export const TopicCard = ({ thumbnail, subTitle, title, groups = [], children }: Props) => (
  <View style={styles.card}>
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      {!!thumbnail && <Image source={thumbnail} style={styles.thumbnail} />}
      {!!subTitle && (
        <Text size={14} style={styles.subTitle}>
          {subTitle}
        </Text>
      )}
      {!!title && (
        <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
          {title}
        </Text>
      )}
      {groups.map(({ icon, caption, name }, index) => (
        <View key={index} style={styles.group}>
          <Image source={icon} style={styles.icon} contentFit="contain" />
          <View style={styles.texts}>
            <Text size={10} style={styles.caption}>
              {caption}
            </Text>
            <Text size={16} weight="semibold" style={styles.name}>
              {name}
            </Text>
          </View>
        </View>
      ))}
    </ScrollView>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    gap: ratioW(12),
    paddingHorizontal: ratioW(16),
    paddingBottom: ratioW(24),
  },
  content: { alignItems: 'center', paddingTop: ratioW(20), paddingBottom: ratioW(8) },
  thumbnail: {
    width: ratioW(72),
    height: ratioW(72),
    marginBottom: ratioW(8),
    borderRadius: ratioW(36),
    backgroundColor: CommonColors.white1,
  },
  subTitle: {
    marginBottom: ratioW(4),
    lineHeight: ratioW(20),
    color: CommonColors.jade_green,
    textAlign: 'center',
  },
  title: {
    marginBottom: ratioW(8),
    lineHeight: ratioW(28),
    color: CommonColors.text1,
    textAlign: 'center',
  },
  group: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    marginTop: ratioW(8),
    padding: ratioW(8),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
  },
  icon: { width: ratioW(48), height: ratioW(48) },
  texts: { flex: 1 },
  caption: { color: CommonColors.gray12 },
  name: { lineHeight: ratioW(22), color: CommonColors.text1 },
});
