import { AnimationRegistry } from '#/assets/animations';
import { Scene } from '#/components/graphics/Scene';

/** The colour at the top of the drawing. It also fills the space above the drawing on taller screens. */
const GROUND = '#E9FAF6';

/** The mascot behind the screen's content. It looks happy each time that `joys` grows. */
export const GladFace = ({ joys }: { joys: number }) => (
  <Scene
    key={joys}
    source={AnimationRegistry.pan_face}
    ground={GROUND}
    loop={false}
    autoPlay={joys > 0}
  />
);
