import type { Routes } from '../routes';

export const retention: Routes = {
  // Nobody is being welcomed back.
  'GET /kivo/api/v1/communicate/home_entry_screen': () => ({ screens: [] }),
  // Each press of a record button.
  'PUT /kivo/api/v1/retention/speak': () => ({}),
};
