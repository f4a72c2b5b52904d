import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { HighlightText } from './HighlightText';

const TEXTS = [
  'I admire <b>my parent</b> the most.',
  'Bạn nói <g>đúng</g> 8 câu và <r>chưa đúng</r> 2 câu.',
  '<JadeGreen>JadeGreen</JadeGreen>, <JadeBlue>JadeBlue</JadeBlue>, <blue>blue</blue>, <orange>orange</orange>',
  'Cỡ chữ của đoạn, <small>nhỏ hơn</small> và <si>nghiêng</si>.',
  'Thẻ <white>white</white> và <JadeGreenNormal>JadeGreenNormal</JadeGreenNormal> không đổi gì.',
];

export default function HighlightTextDemo() {
  const style = { lineHeight: ratioW(28) };
  return (
    <>
      {TEXTS.map((text) => (
        <HighlightText key={text} size={20} style={style}>
          {text}
        </HighlightText>
      ))}
      <HighlightText size={20} style={style} customLookup={{ g: { color: CommonColors.peri8 } }}>
        {'Thẻ <g>g</g> theo màu của màn hình, thẻ <orange>khác</orange> giữ nguyên.'}
      </HighlightText>
    </>
  );
}
