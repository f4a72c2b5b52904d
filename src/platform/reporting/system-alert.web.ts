export const systemAlert = undefined;
