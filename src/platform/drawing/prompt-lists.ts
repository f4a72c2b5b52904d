/** Does nothing: on phones, a list draws its next rows whenever it is scrolled. */
export const keepListsPrompt = () => {};
