import type { Ref } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { ShareCard, type ShareCardHandle } from '#/components/graphics/ShareCard';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Text } from '#/components/Text';
import { INVITATION } from '#/constants/invitation';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';

import { Pictures } from '../pictures';
import type { LeagueRow, LeagueStanding } from '../records';
import { nameOf } from './standing';

const PICTURE = { ...INVITATION, fileName: 'xep-hang-lumora', format: 'png' } as const;

interface Props {
  ref: Ref<ShareCardHandle>;
  standing: LeagueStanding;
  own: LeagueRow;
  /** Called when the learner's picture has loaded. Only then is the card complete. */
  onReady: () => void;
}

/** A card with the learner's position, which they can share as a picture. It is rendered out of sight. */
export function RenderScreenShot({ ref, standing, own, onReady }: Props) {
  const { rank_name = 'bảng xếp hạng', rank_badge } = standing;
  const position = standing.current_position ?? own.user_position ?? 'mới';

  return (
    <ShareCard
      ref={ref}
      picture={PICTURE}
      size={SIZE}
      background={Pictures.share_top}
      style={styles.card}
    >
      <View style={styles.ring}>
        {!!own.avatar && (
          <Image source={{ uri: own.avatar }} style={styles.avatar} onLoad={onReady} />
        )}
      </View>
      <Text numberOfLines={1} weight="bold" style={styles.name}>
        {nameOf(own)}
      </Text>
      <Text weight="semibold" style={styles.score}>
        {own.user_score ?? 0} KN
      </Text>
      <GlobalLookupHighlightText customLookup={LOOKUP} style={styles.sentence}>
        {`Mình đã lên được vị trí <b>${position}</b> của ${rank_name} rồi nè!`}
      </GlobalLookupHighlightText>
      {!!rank_badge && (
        <Image source={{ uri: rank_badge }} resizeMode="contain" style={styles.badge} />
      )}
      <Image source={Images.praise_1} resizeMode="contain" style={styles.quibo} />
    </ShareCard>
  );
}

const SIZE = 900;
const AVATAR = 224;

const LOOKUP = { b: { ...Fonts.BeVietnamProBold, fontSize: 80, color: CommonColors.yellow } };

const styles = StyleSheet.create({
  card: { paddingTop: 52, paddingHorizontal: 60 },
  ring: {
    width: AVATAR,
    height: AVATAR,
    padding: 3,
    borderRadius: AVATAR / 2,
    backgroundColor: CommonColors.white,
  },
  avatar: { flex: 1, borderRadius: AVATAR / 2 },
  name: { marginTop: 44, fontSize: 44, lineHeight: 64, color: CommonColors.white },
  score: { fontSize: 36, lineHeight: 52, color: CommonColors.jade_green1 },
  sentence: {
    ...Fonts.BeVietnamProBold,
    marginTop: 12,
    fontSize: 60,
    lineHeight: 88,
    textAlign: 'center',
    color: CommonColors.white,
  },
  badge: { width: 120, height: 120, marginTop: 28 },
  quibo: { position: 'absolute', right: 60, bottom: 0, width: 140, height: 140 },
});
