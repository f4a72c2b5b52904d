import NewProfileScreen from '#/features/profile/daily-profile/NewProfileScreen';
import { useSelector } from '#/store/selectors';

import ProfileScreen from './ProfileScreen';

/** The Profile tab. An experiment decides which of its two screens a learner sees. */
export default function ProfileTab() {
  const variant = useSelector(({ level }) => level.retention_ab_type);
  return variant === 'A' ? <ProfileScreen /> : <NewProfileScreen />;
}
