/** Empty, because a phone app isn't loaded from a server. Its build names the server to talk to. */
export const pageOrigin = () => '';
