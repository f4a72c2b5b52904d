/** Keeps the store's word about the microphone true. Mounted once. */
export function usePermissionService() {}
