import { GlobalLoadingWithRef } from '#/components/loaders/GlobalLoadingWithRef';
import { globalLoadingWithRef } from '#/components/overlay-refs';
import { StandsStill } from '#/hooks/timers';
import { useSelector } from '#/store/selectors';

import { features } from '../mounted';
import { LatePopups } from './LatePopups';

const overlays = features.flatMap((feature) => feature.overlays ?? []);
const popups = features.flatMap((feature) => feature.popups ?? []);
const lastingPopups = features.flatMap((feature) => feature.lastingPopups ?? []);

/**
 * The overlays and popups of all features, which can open above any screen. Popups are above all overlays.
 * None of them pauses while a window is open.
 */
export function GroupModal({ hasScreen }: { hasScreen: boolean }) {
  const learner = useSelector(({ user }) => user.access_token);
  return (
    <StandsStill value={false}>
      {overlays.map((Overlay, index) => (
        <Overlay key={index} />
      ))}
      {hasScreen && (
        <>
          {popups.map((load, index) => (
            <LatePopups key={index} load={load} learner={learner} />
          ))}
          {lastingPopups.map((load, index) => (
            <LatePopups key={index} load={load} />
          ))}
        </>
      )}
      <GlobalLoadingWithRef ref={globalLoadingWithRef} />
    </StandsStill>
  );
}
