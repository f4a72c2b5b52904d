import { useBlockBack } from '#/hooks/back-press';

import { SituationHomeWithOnboard } from './SituationHomeWithOnboard';

/** The communication road on a screen of its own. */
export default function SituationHomeScreen() {
  useBlockBack();
  return <SituationHomeWithOnboard />;
}
