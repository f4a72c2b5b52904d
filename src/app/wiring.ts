import { handleShowModalLogout } from '#/components/popup-facade';
import { setForcedSignOut } from '#/services/http/client';
import { handleLogout } from '#/services/session';

/** Hands lower floors what lies above them. Runs before the first request. */
export function wire() {
  setForcedSignOut((message) => {
    void handleLogout();
    handleShowModalLogout(message);
  });
}
