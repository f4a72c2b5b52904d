import { AnimationRegistry } from '#/assets/animations';
import { Scene } from '#/components/graphics/Scene';

/** As the drawing has it at its top. */
const GROUND = '#E9FAF6';

/** The mascot behind the screen's content, which is glad each time that `joys` has grown. */
export const GladFace = ({ joys }: { joys: number }) => (
  <Scene
    key={joys}
    source={AnimationRegistry.pan_face}
    ground={GROUND}
    loop={false}
    autoPlay={joys > 0}
  />
);
