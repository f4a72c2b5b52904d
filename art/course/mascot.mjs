// Pictures of Quibo in different poses and moods, and of Emma, with whom newcomers have their first talk.
import { place, svg } from '../kit.mjs';
import { quibo } from '../quibo.mjs';
import { softShadow } from '../scenery.mjs';
import { CAST } from './cast.mjs';
import { bust } from './people.mjs';

const guide = (face, pose) =>
  svg(185, 185, softShadow(90, 172, 52, 5, 0.25), place(quibo({ face, pose }), 88, 112, 0.93));

const mood = (face, glowing) =>
  svg(48, 48, place(quibo({ face, pose: 'head', glowing }), 22, 31, 0.26));

export const mascot = {
  waving: guide('happy', 'waving'),
  speaking: guide('speaking', 'pointing'),
  thinking: guide('thinking', 'chin'),
  cheering: guide('cheering', 'cheering'),
  wink: guide('wink', 'hips'),

  'mood-1': mood('worried'),
  'mood-2': mood('calm'),
  'mood-3': mood('happy'),
  'mood-4': mood('cheering'),
  'mood-5': mood('cheering', true),

  'and-emma': svg(217, 246, place(bust({ ...CAST.girl, mouth: 'laugh' }), 108, 96, 1.72)),
};
