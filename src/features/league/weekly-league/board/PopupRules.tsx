import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SnappingPager, type SnappingPagerHandle } from '#/components/SnappingPager';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { useSingleAction as useQuietSingleAction } from '#/hooks/quiet-single-action';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import type { RuleSlide } from '../records';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  data?: RuleSlide[];
}

/** Explains how the league works, page by page. */
export function PopupRules({ isVisible, onClose, data }: Props) {
  return (
    <ModalWindow isVisible={isVisible} place="bottom" onPressOutside={onClose}>
      <Rules slides={data ?? OWN_SLIDES} onClose={onClose} />
    </ModalWindow>
  );
}

/**
 * The content of the popup. It unmounts when the popup closes, so that the popup always opens on the first
 * page.
 */
function Rules({ slides, onClose }: { slides: RuleSlide[]; onClose: () => void }) {
  const { paddingBottom } = useSafeAreaPadding();
  const { singleAction } = useQuietSingleAction();
  const pager = useRef<SnappingPagerHandle>(null);
  const [place, setPlace] = useState(0);
  const isLast = place >= slides.length - 1;

  function goOn() {
    if (isLast) {
      onClose();
      return;
    }
    pager.current?.snapTo(place + 1);
    setPlace(place + 1);
  }

  return (
    <View style={[styles.sheet, { paddingBottom: paddingBottom + ratioW(24) }]}>
      {slides.length > 0 && (
        <SnappingPager
          ref={pager}
          pages={slides}
          width={PAGE}
          renderPage={(slide) => <Slide {...slide} />}
          onSettle={setPlace}
          style={styles.pager}
          dotStyle={styles.dot}
          restingDotStyle={styles.restingDot}
        />
      )}
      <GlobalButton
        isLinear
        text={isLast ? 'Đã hiểu' : 'Tiếp tục'}
        onPress={() => singleAction(goOn)}
      />
    </View>
  );
}

const Slide = ({ thumbnail, title, description }: RuleSlide) => (
  <View style={styles.slide}>
    <View style={styles.frame}>
      {thumbnail ? (
        <Picture source={thumbnail} style={styles.picture} aria-hidden />
      ) : (
        <Picture
          source={Pictures.rank_current}
          contentFit="contain"
          style={styles.picture}
          aria-hidden
        />
      )}
    </View>
    {!!title && (
      <Text accessibilityRole="header" size={18} weight="bold" style={styles.title}>
        {title}
      </Text>
    )}
    <Text size={15} style={styles.description}>
      {description}
    </Text>
  </View>
);

const OWN_SLIDES: RuleSlide[] = [
  {
    title: 'Bảng xếp hạng',
    description:
      'Hoàn thành bài học, luyện tập hoặc tham gia các hoạt động để kiếm điểm và leo bảng xếp hạng',
  },
  {
    title: 'Bảng xếp hạng tuần',
    description: 'Cố gắng vào nhóm người cao điểm nhất để lên giải đấu tiếp theo vào tuần sau',
  },
  {
    title: 'Bảng xếp hạng',
    description: 'Học liên tục, tránh thuộc nhóm người cuối bảng để không bị về giải đấu trước đó',
  },
];

const PAGE = ratioW(300);

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: ratioW(24),
    paddingTop: ratioW(24),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  pager: { width: '100%' },
  slide: { alignItems: 'center', gap: ratioW(8) },
  frame: {
    width: PAGE,
    height: ratioW(220),
    marginBottom: ratioW(8),
    borderRadius: ratioW(20),
    overflow: 'hidden',
    backgroundColor: CommonColors.jade_green9,
  },
  picture: { width: '100%', height: '100%' },
  title: { lineHeight: ratioW(26), textAlign: 'center', textTransform: 'uppercase' },
  description: {
    // Keeps the text of the next page out of sight. Only its picture peeks in.
    paddingHorizontal: ratioW(26),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text8,
  },
  dot: { width: 8, height: 8, backgroundColor: CommonColors.blue1 },
  restingDot: { backgroundColor: CommonColors.white4 },
});
