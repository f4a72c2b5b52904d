import { SituationHomeWithOnboard } from './SituationHomeWithOnboard';

/** The communication road on a screen of its own. */
export default function SituationHomeScreen() {
  return <SituationHomeWithOnboard />;
}
