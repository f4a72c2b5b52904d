/** A phone has no page to take an address from: its builds name the server themselves. */
export const pageOrigin = () => '';
