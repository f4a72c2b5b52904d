import { Dimensions, Platform } from 'react-native';

/** The window's size when the app started. @public */
export const { width, height } = Dimensions.get('window');

/**
 * Scales a size of an older component, which was designed for a window of 375 x 667. Newer ones use
 * `scale.ts`.
 */
export const scaledSize = (n: number) => Math.ceil(n * Math.min(width / 375, height / 667));

export const scaledIphone11Size = (n: number) => scaledSize(Math.ceil(n / 1.104));

/**
 * Picks the size for the window's ratio of height to width, and scales it: `sizes[i]` is for ratios up to
 * `ratios[i]`. Both lists are sorted in place. @public
 */
export function getSizeByRatio(
  sizes: number[] = [16, 16, 18],
  ratios: number[] = [1.775, 1.9, 812 / 375],
) {
  const band = ratios.sort((a, b) => a - b).findIndex((ratio) => ratio >= height / width);
  sizes.sort((a, b) => a - b);
  return scaledSize(sizes[band] || sizes.at(-1) || 0);
}

export const AppConfig = {
  layout: { screenWidth: width, screenHeight: height },
  activeOpacity: 0.6,
  isIos: Platform.OS === 'ios',
  font: {
    nunito400: 'BeVietnamPro-Regular',
    nunito500: 'BeVietnamPro-Medium',
    nunito600: 'BeVietnamPro-SemiBold',
    nunito700: 'BeVietnamPro-SemiBold',
    nunito800: 'BeVietnamPro-Bold',
    bevietnampro400: 'BeVietnamPro-Regular',
    bevietnampro600: 'BeVietnamPro-SemiBold',
    bevietnampro700: 'BeVietnamPro-Bold',
  },
  color: {
    white: 'white',
    white09: 'rgba(255, 255, 255, 0.9)',
    white85: 'rgba(255, 255, 255, 0.85)',
    white2: '#F5F6F8',
    transparent: 'transparent',
    shadow: 'rgba(37, 50, 85, 0.12)',
    shadow1: 'rgba(0, 0, 0, 0.1)',
    shadow10: 'rgba(0, 0, 0, 0.0)',
    shadow40: 'rgba(0, 0, 0, 0.6)',
    shadowText: '#4A4A4A',
    shadowText1: '#6B7280',
    shadowText3: '#8E8E93',
    shadowText6: '#C7C7CC',
    borderShadow: '#E2E5EA',
    textSummaryScreen: '#253255',
    blue: '#3075FF',
    blue1: '#538CFF',
    green: '#1CB6AC',
    green2: '#1EB91A',
    green00: 'rgba(52, 198, 89,0)',
    green60: 'rgba(52, 198, 89,0.6)',
    yellow: '#FFD610',
    yellow1: '#FFEA30',
    yellow2: '#E5A72B',
    yellowDiamond: '#FFCC00',
    red1: '#E6592C',
  },
  screen: { video_produce_summary: 'video_produce/bang_tong_ket' },
  gesture: { tap: 'tap' },
  widget_type: { button: 'button' },
  storage: {
    settings: {
      produceAutoMicMode: 'produceAutoMicMode',
      produceMicModeNotAskAgain: 'produceMicModeNotAskAgain',
    },
  },
} as const;
