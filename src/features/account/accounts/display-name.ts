import type { Profile } from './store/actions';

/** What the server calls a learner who hasn't told their name. */
const NAMELESS = 'Học viên The Lumora';

/** The name on the Profile tab. */
export function displayNameOf({
  username,
  name,
}: Partial<Pick<Profile, 'username' | 'name'>> = {}) {
  return (username === NAMELESS && name) || username || NAMELESS;
}
