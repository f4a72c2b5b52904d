import { useBlockBack } from '#/hooks/back-press';

import { SituationHomeWithOnboard } from './SituationHomeWithOnboard';

/** The communication road as a separate screen, without the tab bar. */
export default function SituationHomeScreen() {
  useBlockBack();
  return <SituationHomeWithOnboard />;
}
