import { ScreenContent } from '#/components/ScreenContent';
import { useLoadedComponent } from '#/hooks/loaded-component';
import { useSelector } from '#/store/selectors';

import ProfileScreen from './ProfileScreen';

const loadVariantB = () => import('#/features/profile/daily-profile/NewProfileScreen');

/** The Profile tab. An experiment decides which of its two screens a learner sees. */
export default function ProfileTab() {
  const variant = useSelector(({ level }) => level.retention_ab_type);
  return variant === 'A' ? <ProfileScreen /> : <VariantB />;
}

function VariantB() {
  const { Loaded, isFailed, retry } = useLoadedComponent(loadVariantB);
  return (
    <ScreenContent
      isLoading={!Loaded && !isFailed}
      isFailed={isFailed}
      hasWayOut={false}
      onReload={retry}
    >
      {Loaded && <Loaded />}
    </ScreenContent>
  );
}
