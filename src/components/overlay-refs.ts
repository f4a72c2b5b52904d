/**
 * What each popup can be told to do, by the name of its slot. A popup adds its own operations
 * beside its component, so that code on lower floors can drive it without knowing it.
 */
export interface OverlayHandles {}

type HandleOf<Name> = Name extends keyof OverlayHandles ? OverlayHandles[Name] : never;

/** Given to a component as its `ref`; callers reach the operations through `current?.`. */
export interface Slot<Handle> {
  (handle: Handle | null): () => void;
  readonly current: Handle | null;
}

/**
 * A screen may mount a copy of its own on an app-wide slot: the copy that came last is driven, and
 * when it goes, the one before it is driven again.
 */
function slot<Name extends string>(): Slot<HandleOf<Name>> {
  type Handle = HandleOf<Name>;
  const handles: Handle[] = [];
  const attach = (handle: Handle | null) => {
    if (handle) handles.push(handle);
    return () => {
      const index = handles.indexOf(handle as Handle);
      if (index >= 0) handles.splice(index, 1);
    };
  };
  return Object.defineProperty(attach, 'current', {
    get: () => handles.at(-1) ?? null,
  }) as Slot<Handle>;
}

export const toastRef = slot<'toastRef'>();
export const smallToastRef = slot<'smallToastRef'>();
export const faceToastRef = slot<'faceToastRef'>();
export const globalLoadingWithRef = slot<'globalLoadingWithRef'>();
export const modalAppRef = slot<'modalAppRef'>();
export const micPermissionRef = slot<'micPermissionRef'>();
export const popupExitRef = slot<'popupExitRef'>();
export const loginRef = slot<'loginRef'>();
export const registerRef = slot<'registerRef'>();
export const popupNoAccountRef = slot<'popupNoAccountRef'>();
export const modalLogout = slot<'modalLogout'>();
export const PopupUpdateRef = slot<'PopupUpdateRef'>();
export const popupNotification = slot<'popupNotification'>();
export const popupNotificationV2Ref = slot<'popupNotificationV2Ref'>();
export const popupCompleteMissionRef = slot<'popupCompleteMissionRef'>();
export const popupMotivationRef = slot<'popupMotivationRef'>();
export const popupAddWordRef = slot<'popupAddWordRef'>();
export const popupSurveyRef = slot<'popupSurveyRef'>();
export const modalRemoveRef = slot<'modalRemoveRef'>();
export const popupCantLearnRef = slot<'popupCantLearnRef'>();
export const popupLookRef = slot<'popupLookRef'>();
export const popupChoosePhraseRef = slot<'popupChoosePhraseRef'>();
