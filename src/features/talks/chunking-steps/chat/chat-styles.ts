import { StyleSheet } from 'react-native';

import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

/** The styles that chat bubbles share. */
export const chatStyles = StyleSheet.create({
  /** Places a speaker button over the start of a text, which has to leave room for it. */
  wVolume: {
    position: 'absolute',
    zIndex: 1,
    top: ratioW(8),
    left: ratioW(2),
    height: ratioW(20),
  },
  t: {
    ...Fonts.BeVietnamProSemiBold,
    fontSize: ratioW(14),
    lineHeight: ratioW(20),
    color: '#263238',
  },
  wBody: { padding: ratioW(8), borderRadius: ratioW(16), backgroundColor: '#ECEFF180' },
  /** Added to a bubble on the learner's side. */
  wBgUser: { padding: ratioW(12), backgroundColor: '#33C3A9' },
  wChat: { flexDirection: 'row', flexWrap: 'wrap' },
  wSuggest: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#263238',
    backgroundColor: '#F5F6F7',
  },
});
