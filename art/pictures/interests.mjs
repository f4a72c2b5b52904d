// The pictures of the skills that learners want to improve: Quibo, with a thing that stands for the skill.
import { glow, oval, place, svg } from '../kit.mjs';
import { thing } from '../lessons/stage.mjs';
import { quibo } from '../quibo.mjs';
import { softShadow, sparkle } from '../scenery.mjs';

const interest = (face, pose, name) =>
  svg(
    300,
    220,
    oval(150, 120, 142, 96, glow('#C9F3EA', '#DFF6F4', '#DFF6F400')),
    softShadow(112, 200, 60, 7, 0.2),
    place(quibo({ face, pose }), 112, 132, 1),
    thing(name, 226, 104, 84),
    place(sparkle(), 268, 44, 1),
    place(sparkle('#FF8A5B'), 30, 64, 0.8),
  );

export const folders = {
  interests: {
    img_interest_words: interest('happy', 'pointing', 'books'),
    img_interest_sounds: interest('speaking', 'pointing', 'microphone'),
    img_interest_listening: interest('calm', 'pointing', 'headphone'),
    img_interest_sentences: interest('cheering', 'pointing', 'speech-balloon'),
  },
};
