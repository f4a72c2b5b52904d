/** Offers a lesson of the learner's own making. */
export function NewLearnContinue() {
  return null;
}
