import type { Profile } from './store/actions';

/** The name that the server gives to learners who haven't entered one. */
const NAMELESS = 'Học viên The Lumora';

/** Returns the learner's full name as the app shows it. */
export function displayNameOf({
  username,
  name,
}: Partial<Pick<Profile, 'username' | 'name'>> = {}) {
  return (username === NAMELESS && name) || username || NAMELESS;
}

/**
 * Returns the last word of a name, which is how people are addressed in Vietnamese. A learner without a name
 * of their own is called "Học viên" (learner).
 */
export function givenNameOf(name = '') {
  const isNameless = name.toLowerCase().includes(NAMELESS.toLowerCase());
  return (!isNameless && name.trim().split(/\s+/).at(-1)) || 'Học viên';
}
