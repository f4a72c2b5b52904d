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

/**
 * The last word of a name, as everybody is called in Vietnamese. Texts go on around it. Some have kept the name that
 * the server had given them for want of one.
 */
export function givenNameOf(name = '') {
  const isNameless = name.toLowerCase().includes(NAMELESS.toLowerCase());
  return (!isNameless && name.trim().split(/\s+/).at(-1)) || 'Học viên';
}
