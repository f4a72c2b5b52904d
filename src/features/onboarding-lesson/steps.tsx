/** The players of the steps that show inside the lesson, by their types. */
export default {};
