import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { GlobalLookupHighlightText } from './GlobalLookupHighlightText';

const TEXTS = [
  'I admire <b>my parent</b> the most.',
  'Bạn nói <g>đúng</g> 8 câu và <r>chưa đúng</r> 2 câu.',
  '<JadeGreen>JadeGreen</JadeGreen>, <JadeGreenNormal>JadeGreenNormal</JadeGreenNormal>, <JadeBlue>JadeBlue</JadeBlue>, <blue>blue</blue>, <orange>orange</orange>',
  'Cỡ chữ của đoạn, <small>nhỏ hơn</small> và <si>nghiêng</si>.',
  'Thẻ lạ <x>không đổi gì</x>, thẻ <g>chưa đóng thì hiện nguyên.',
];

export default function GlobalLookupHighlightTextDemo() {
  return (
    <>
      {TEXTS.map((text) => (
        <GlobalLookupHighlightText key={text} size={20} style={{ lineHeight: ratioW(28) }}>
          {text}
        </GlobalLookupHighlightText>
      ))}
      <GlobalLookupHighlightText
        style={{ textAlign: 'center', color: CommonColors.gray1 }}
        customLookup={{
          b: { ...Fonts.BeVietnamProBold, fontSize: ratioW(70), color: CommonColors.orange },
        }}
      >
        {'<b>7</b> ngày học liên tiếp'}
      </GlobalLookupHighlightText>
    </>
  );
}
