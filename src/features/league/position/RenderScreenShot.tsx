import type { RefObject } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Text } from '#/components/Text';
import { showSuccess } from '#/components/toasts/toast-facade';
import { settings } from '#/constants/settings';
import { sharePicture } from '#/platform/share-picture';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';

import type { LeagueRow, LeagueStanding } from '../store/actions';
import { nameOf } from './standing';

const INVITATION = 'Hãy chinh phục đỉnh cao và trở thành nhà vô địch tiếng Anh của THE LUMORA!';

/** Offers the card as a picture. Whoever changes their mind, or can't share, hears nothing of it. */
export async function handleShare(card: RefObject<View | null>) {
  const isSaved = await sharePicture({
    view: card,
    fileName: 'xep-hang-lumora',
    format: 'png',
    title: 'Chiến thần học tập',
    message: `${INVITATION}\n\n${' '.repeat(20)}Tải App: ${settings.DOWNLOAD_LINK}`,
  }).catch(() => false);
  if (isSaved) showSuccess({ title: 'Tải ảnh thành công' });
}

interface Props {
  ref: RefObject<View | null>;
  standing: LeagueStanding;
  own: LeagueRow;
  /** The learner's picture has loaded: the card is whole. */
  onReady: () => void;
}

/** The learner's position as a card for friends, out of sight. Its sizes are those of the picture. */
export function RenderScreenShot({ ref, standing, own, onReady }: Props) {
  const { current_position = own.user_position, rank_name = '', rank_badge } = standing;

  return (
    <View ref={ref} collapsable={false} aria-hidden pointerEvents="none" style={styles.card}>
      <Image source={Images.share_top} style={styles.background} />
      <View style={styles.ring}>
        {!!own.avatar && (
          <Image source={{ uri: own.avatar }} style={styles.avatar} onLoad={onReady} />
        )}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {nameOf(own)}
      </Text>
      <Text style={styles.score}>{own.user_score} KN</Text>
      <GlobalLookupHighlightText customLookup={LOOKUP} style={styles.sentence}>
        {`Mình đã lên được vị trí <b>${current_position}</b> của ${rank_name} rồi nè!`}
      </GlobalLookupHighlightText>
      {!!rank_badge && (
        <Image source={{ uri: rank_badge }} resizeMode="contain" style={styles.badge} />
      )}
      <Image source={Images.praise_1} resizeMode="contain" style={styles.quibo} />
    </View>
  );
}

const SIZE = 900;
const AVATAR = 224;

const LOOKUP = { b: { ...Fonts.BeVietnamProBold, fontSize: 80, color: CommonColors.yellow } };

const styles = StyleSheet.create({
  // Beside the screen, not transparent: phones make an empty picture of what can't be seen.
  card: {
    position: 'absolute',
    top: 0,
    left: -2 * SIZE,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    paddingTop: 52,
    paddingHorizontal: 60,
  },
  background: { position: 'absolute', top: 0, left: 0, width: SIZE, height: SIZE },
  ring: {
    width: AVATAR,
    height: AVATAR,
    padding: 3,
    borderRadius: AVATAR / 2,
    backgroundColor: CommonColors.white,
  },
  avatar: { flex: 1, borderRadius: AVATAR / 2 },
  name: {
    ...Fonts.BeVietnamProBold,
    marginTop: 44,
    fontSize: 44,
    lineHeight: 64,
    color: CommonColors.white,
  },
  score: {
    ...Fonts.BeVietnamProSemiBold,
    fontSize: 36,
    lineHeight: 52,
    color: CommonColors.jade_green1,
  },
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
