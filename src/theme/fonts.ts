export const Fonts = {
  BeVietnamProLight: { fontFamily: 'BeVietnamPro-Light' },
  BeVietnamProRegular: { fontFamily: 'BeVietnamPro-Regular' },
  BeVietnamProMedium: { fontFamily: 'BeVietnamPro-Medium' },
  BeVietnamProSemiBold: { fontFamily: 'BeVietnamPro-SemiBold' },
  BeVietnamProBold: { fontFamily: 'BeVietnamPro-Bold' },
  QwigleyRegular: { fontFamily: 'Qwigley-Regular' },
} as const;
