/** Leads to the words that are due for review. */
export function PracticeButton(_props: { numberPractice: number }) {
  return null;
}
