// The picture of the popup that announces a topic about the Vietnamese new year. It shows Quibo with a gift.
import { box, down, mirror, place, svg } from '../kit.mjs';
import { NEW_YEAR, apricot, envelope, lantern, turban, twig } from '../new-year.mjs';
import { quibo } from '../quibo.mjs';
import { beams, light, softShadow, sparkle } from '../scenery.mjs';
import { gift } from '../things.mjs';

/**
 * One festive popup is drawn in layers, from the red ground and its glow to the gift in front.
 * This decoration for the left edge is used twice: the second copy is mirrored and moved by the
 * full width of 343, so the lantern at x = 38 appears again at 305.
 */
const side = [place(lantern(40), 38, 30, 0.86), place(twig(apricot, NEW_YEAR.gold), -4, 14)];

/**
 * Quibo and the turban share position and size, so change both together or the turban slips off
 * the head. The gift and the envelopes follow because they are in front of the body.
 */
export const newYear = {
  gift: svg(
    343,
    260,
    box(0, 0, 343, 260, 0, down(NEW_YEAR.red, NEW_YEAR.orange)),
    place(beams(260, '#FFD98A', 14, 0.22), 171, 130),
    light(171, 130, 130, NEW_YEAR.gold, 0.8),
    side,
    place(mirror(side), 343, 0),
    softShadow(171, 238, 100, 8),
    place(quibo({ face: 'cheering', pose: 'cheering' }), 171, 128, 0.9),
    place(turban, 171, 128, 0.9),
    place(gift(['#E8473A', '#B51F30'], '#FFE27A'), 171, 198, 1.1),
    place(envelope, 84, 214, 0.94, -12),
    place(envelope, 258, 214, 0.94, 12),
    place(sparkle(NEW_YEAR.cream), 120, 74, 0.8),
    place(sparkle(NEW_YEAR.cream), 292, 158, 0.9),
  ),
};
