// Quibo as the newcomers' guide, large beside his speech bubble.
import { place, svg } from '../kit.mjs';
import { quibo } from '../quibo.mjs';
import { softShadow } from '../scenery.mjs';

const guide = (face, pose) =>
  svg(185, 185, softShadow(90, 172, 52, 5, 0.25), place(quibo({ face, pose }), 88, 112, 0.93));

export const mascot = {
  waving: guide('happy', 'waving'),
  speaking: guide('speaking', 'pointing'),
  thinking: guide('thinking', 'chin'),
  cheering: guide('cheering', 'cheering'),
  wink: guide('wink', 'hips'),
};
