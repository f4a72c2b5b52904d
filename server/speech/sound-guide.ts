/** How to make each sound, by its phonetic sign in `sounds.ts`. */
const GUIDES: Record<string, string> = {
  iː: 'Kéo hai khoé môi sang bên như đang cười, đọc “i” thật dài.',
  i: 'Đọc “i” nhẹ và ngắn, không nhấn giọng.',
  ɪ: 'Thả lỏng môi và lưỡi, đọc thật ngắn một âm nằm giữa “i” và “ê”.',
  e: 'Mở miệng vừa phải, đọc “e” ngắn và dứt khoát.',
  æ: 'Hạ hàm thấp, bè môi sang hai bên, đọc một âm nằm giữa “a” và “e”.',
  ʌ: 'Mở miệng vừa phải, bật ra thật ngắn một âm nằm giữa “ă” và “â”.',
  ə: 'Thả lỏng cả miệng, đọc “ơ” thật nhẹ và lướt nhanh.',
  ɜː: 'Hé miệng, hơi cong đầu lưỡi lên, đọc “ơ” kéo dài.',
  ɑː: 'Mở rộng miệng, hạ thấp lưỡi, đọc “a” dài và sâu trong họng.',
  ɒ: 'Hạ hàm, hơi tròn môi, đọc “o” thật ngắn.',
  ɔː: 'Tròn môi, lùi lưỡi về sau, kéo dài một âm nằm giữa “o” và “ô”.',
  ʊ: 'Hơi tròn môi nhưng không chu ra, đọc thật ngắn một âm nằm giữa “u” và “ư”.',
  uː: 'Chu tròn môi về phía trước, đọc “u” kéo dài.',
  eɪ: 'Bắt đầu từ “ê” rồi trượt nhẹ sang “i”, âm đầu dài hơn âm sau.',
  aɪ: 'Mở rộng miệng đọc “a” rồi khép dần sang “i”.',
  ɔɪ: 'Tròn môi đọc “o” rồi kéo môi sang hai bên để trượt sang “i”.',
  aʊ: 'Mở rộng miệng đọc “a” rồi tròn môi dần sang “u”.',
  əʊ: 'Bắt đầu từ “ơ” rồi tròn môi dần sang “u”. Đừng đọc thành “ô”.',
  p: 'Mím môi rồi bật mạnh một luồng hơi, cổ họng không rung.',
  b: 'Mím môi rồi bật nhẹ ra, cổ họng rung.',
  t: 'Đặt đầu lưỡi lên lợi trên rồi bật hơi ra, cổ họng không rung.',
  d: 'Đặt đầu lưỡi lên lợi trên rồi bật nhẹ như “đ”, cổ họng rung.',
  k: 'Nâng cuống lưỡi chạm ngạc mềm rồi bật hơi ra, cổ họng không rung.',
  ɡ: 'Nâng cuống lưỡi chặn hẳn hơi lại rồi bật ra, cổ họng rung.',
  f: 'Đặt răng trên lên môi dưới và thổi hơi qua, như “ph”.',
  v: 'Đặt răng trên lên môi dưới, đẩy hơi qua và để cổ họng rung.',
  θ: 'Đặt đầu lưỡi giữa hai hàm răng và thổi hơi ra, cổ họng không rung.',
  ð: 'Đặt đầu lưỡi giữa hai hàm răng, đẩy hơi ra và để cổ họng rung.',
  s: 'Khép gần hai hàm răng và xì hơi ra như “x”. Ở cuối từ cũng phải nghe rõ.',
  z: 'Khép gần hai hàm răng, xì hơi và để cổ họng rung như tiếng ong bay.',
  ʃ: 'Chu môi, nâng lưỡi rồi thổi hơi như khi ra hiệu “suỵt”.',
  ʒ: 'Chu môi như khi ra hiệu “suỵt”, nhưng để cổ họng rung.',
  tʃ: 'Chu môi, chặn hơi bằng đầu lưỡi rồi bật mạnh ra, cổ họng không rung.',
  dʒ: 'Chu môi, chặn hơi bằng đầu lưỡi rồi bật ra, cổ họng rung.',
  h: 'Mở miệng và hà hơi thật nhẹ, như khi hà hơi lên kính.',
  m: 'Mím môi và ngân cho hơi thoát qua mũi.',
  n: 'Đặt đầu lưỡi lên lợi trên và ngân cho hơi thoát qua mũi.',
  ŋ: 'Nâng cuống lưỡi và ngân qua mũi như “ng”, không khép môi.',
  l: 'Đặt đầu lưỡi lên lợi trên, để hơi đi qua hai bên lưỡi. Đừng đọc thành “n”.',
  r: 'Hơi chu môi, cong lưỡi về sau mà không chạm vòm miệng, không rung lưỡi.',
  w: 'Chu tròn môi như “u” rồi mở nhanh sang âm tiếp theo.',
  j: 'Đặt lưỡi như khi đọc “i” rồi lướt nhanh sang âm tiếp theo.',
};

/**
 * Groups of sounds that share a letter, such as "k" and "s" in the "x" of "six". The app looks up each group
 * as one sound.
 */
const BLENDS = 'k+s k+ʃ ɡ+z k+w j+uː j+ʊ j+ə j+ə+w j+ʌ w+ʌ w+ə ə+l ə+m ə+n m+ɪ+s+t'
  .split(' ')
  .map((blend) => blend.split('+'));

/**
 * Lists the single sounds first, in the order of `GUIDES`, and then the blends. The `ipa` of a
 * blend is its signs without the plus, so `k+s` becomes "ks", and its guide is the opening
 * sentence followed by "/k/: …" and "/s/: …". The plus is needed in `BLENDS` because signs such as
 * "uː" have two characters, so "juː" alone wouldn't show where a sound ends. Each sign in a blend
 * must be a key of `GUIDES`, or the learner would read "undefined". That includes the phonetic
 * "ɡ", which is a different character from the "g" on a keyboard.
 */
export const soundGuide = [
  ...Object.entries(GUIDES).map(([ipa, guide]) => ({ ipa, guide })),
  ...BLENDS.map((signs) => ({
    ipa: signs.join(''),
    guide: ['Đọc liền các âm này.', ...signs.map((sign) => `/${sign}/: ${GUIDES[sign]}`)].join(' '),
  })),
];
