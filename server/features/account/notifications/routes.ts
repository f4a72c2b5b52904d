import { forAnyone, type Routes } from '../../../core/routes';

export const notifications: Routes = {
  // The news feed holds no posts.
  'GET /usersv/api/v1/feed/post_status': forAnyone(() => ({ has_unread_post: false })),
};
