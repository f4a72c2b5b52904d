import { markFront } from '#/services/in-front';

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

/** How many popups have been told something before they were there. */
let awaited = 0;

/** Whether a popup may still open that was called before its code had loaded. */
export const isPopupAwaited = () => awaited > 0;

/**
 * Of a popup whose code loads after the first screen. What it is told before that, it does as soon
 * as it is there, if the learner still is where it was called. What `concernsAll` comes anyway.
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
export const faceToastRef = slot<'faceToastRef'>();
/** These two are there while the speaking club is open. */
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
/** An update that can't be put off is for everybody. */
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
