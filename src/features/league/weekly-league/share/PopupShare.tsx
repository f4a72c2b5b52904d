import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import type { ShareCardHandle } from '#/components/graphics/ShareCard';
import { SheetCustom } from '#/components/sheets/SheetCustom';
import { Text } from '#/components/Text';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { WIDGET_NAME } from '#/constants/tracking';
import { useOneAtATime } from '#/hooks/one-at-a-time';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Poster } from './Poster';
import { sourceOf, type ShareSheetData } from './share-data';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  data: ShareSheetData;
}

/** Praises the learner for what they have achieved, and lets them share it as a poster. */
export function PopupShare({ isVisible, onClose, data }: Props) {
  const { image, action_sheet = {}, type } = data;
  const { paddingBottom } = useSafeAreaPadding();
  const poster = useRef<ShareCardHandle>(null);
  const [isReady, setReady] = useState(false);
  const [run, running] = useOneAtATime<'share'>();
  const isSharing = running === 'share';

  async function shareImage() {
    const isClimb = type === WIDGET_NAME.SHARE_UP_RANK;
    trackPress(
      isClimb ? SCREEN_TRACKING.LEADERBOARD_RESULT_SCREEN : SCREEN_TRACKING.LEADERBOARD_TOP,
      type,
    );
    await poster.current?.handleShare(onClose);
  }

  return (
    <SheetCustom
      visible={isVisible}
      setVisible={onClose}
      backdropOpacity={0.7}
      onHidden={() => setReady(false)}
    >
      <Poster ref={poster} data={data} onReady={() => setReady(true)} />
      <View style={[styles.sheet, { paddingBottom: paddingBottom + ratioW(16) }]}>
        <View style={styles.handle} />
        {image && <Image source={sourceOf(image)} resizeMode="contain" style={styles.picture} />}
        <Text accessibilityRole="header" size={20} weight="bold" style={styles.header}>
          {action_sheet.header}
        </Text>
        <Text size={15} style={styles.description}>
          {action_sheet.description}
        </Text>
        <GlobalButton
          isLinear
          text="Chia sẻ"
          isLoading={isSharing}
          colorLoading={CommonColors.white}
          disabled={!isReady || isSharing}
          containerStyle={styles.button}
          onPress={() => run('share', shareImage)}
        />
        <GlobalButton
          text="Đóng"
          containerStyle={[styles.button, styles.plain]}
          textStyle={styles.plainText}
          onPress={onClose}
        />
      </View>
    </SheetCustom>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    alignItems: 'center',
    paddingTop: ratioW(12),
    paddingHorizontal: ratioW(24),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  handle: {
    width: ratioW(40),
    height: ratioW(4),
    borderRadius: ratioW(2),
    backgroundColor: CommonColors.white1,
  },
  picture: { width: ratioW(112), height: ratioW(112), marginTop: ratioW(16) },
  header: { marginTop: ratioW(12), lineHeight: ratioW(30), textAlign: 'center' },
  description: {
    marginTop: ratioW(4),
    marginBottom: ratioW(20),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text2,
  },
  button: { width: ratioW(327) },
  plain: { marginTop: ratioW(4), backgroundColor: CommonColors.transparent },
  plainText: { color: CommonColors.text2 },
});
