import { markFront } from '#/services/in-front';

/**
 * The operations of each popup, by the name of its slot. A popup declares them beside its component, so that
 * code which mustn't import the popup can still open it.
 */
export interface OverlayHandles {}

type HandleOf<Name> = Name extends keyof OverlayHandles ? OverlayHandles[Name] : never;

/** Passed to a popup as its `ref`. Callers reach the popup's operations through `current?.`. */
export interface Slot<Handle> {
  (handle: Handle | null): () => void;
  readonly current: Handle | null;
}

/**
 * Makes the slot of a popup. A screen may mount its own copy of an app-wide popup on the same slot. Then
 * `current` is the copy that was mounted last, until that copy unmounts.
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

/** The number of calls that wait for a popup whose code hasn't loaded yet. */
let awaited = 0;

/** Whether a popup was called before its code had loaded, and may still open. */
export const isPopupAwaited = () => awaited > 0;

/**
 * Makes the slot of a popup whose code loads after the first screen. Calls that come earlier wait until the
 * popup is mounted. They are dropped if the learner has left the screen by then, except those for which
 * `concernsAll` returns true.
 */
function lateSlot<Name extends string>(
  concernsAll: (...parameters: unknown[]) => boolean = () => false,
): Slot<HandleOf<Name>> {
  type Handle = HandleOf<Name>;
  type Operations = Record<string, (...parameters: unknown[]) => void>;
  const mounted = slot<Name>();
  let hasCome = false;
  const waiting: ((popup: Operations) => void)[] = [];

  function wait(operation: string, parameters: unknown[]) {
    const isStillDue = concernsAll(...parameters) ? () => true : markFront();
    awaited += 1;
    waiting.push((popup) => {
      awaited -= 1;
      if (isStillDue()) popup[operation]!(...parameters);
    });
  }

  const keeper = new Proxy<Operations>(
    {},
    {
      get:
        (_, operation: string) =>
        (...parameters: unknown[]) =>
          wait(operation, parameters),
    },
  );
  const attach = (handle: Handle | null) => {
    const detach = mounted(handle);
    if (handle) {
      hasCome = true;
      waiting.splice(0).forEach((tell) => tell(handle as Operations));
    }
    return detach;
  };
  return Object.defineProperty(attach, 'current', {
    get: () => (hasCome ? mounted.current : keeper),
  }) as Slot<Handle>;
}

export const toastRef = slot<'toastRef'>();
export const smallToastRef = slot<'smallToastRef'>();
/** The slot of `GlobalFaceToast`. Unused, because screens use a ref of their own. @public */
export const faceToastRef = slot<'faceToastRef'>();
/** The next two popups are only mounted while the speaking club is open. */
export const modalFindFriendRef = slot<'modalFindFriendRef'>();
export const notificationRef = slot<'notificationRef'>();
export const globalLoadingWithRef = slot<'globalLoadingWithRef'>();
export const modalAppRef = lateSlot<'modalAppRef'>();
export const micPermissionRef = lateSlot<'micPermissionRef'>();
export const popupExitRef = lateSlot<'popupExitRef'>();
export const loginRef = lateSlot<'loginRef'>();
export const registerRef = lateSlot<'registerRef'>();
export const popupNoAccountRef = lateSlot<'popupNoAccountRef'>();
export const modalLogout = lateSlot<'modalLogout'>(() => true);
/** An update that can't be postponed concerns every learner, on any screen. */
export const PopupUpdateRef = lateSlot<'PopupUpdateRef'>((_, isShowLater) => isShowLater === false);
export const popupNotification = lateSlot<'popupNotification'>();
export const popupNotificationV2Ref = lateSlot<'popupNotificationV2Ref'>();
export const popupCompleteMissionRef = lateSlot<'popupCompleteMissionRef'>();
export const popupMotivationRef = lateSlot<'popupMotivationRef'>();
export const popupAddWordRef = lateSlot<'popupAddWordRef'>();
export const popupSurveyRef = lateSlot<'popupSurveyRef'>();
export const modalRemoveRef = lateSlot<'modalRemoveRef'>();
export const popupCantLearnRef = lateSlot<'popupCantLearnRef'>();
export const popupLookRef = lateSlot<'popupLookRef'>();
export const popupChoosePhraseRef = lateSlot<'popupChoosePhraseRef'>();
