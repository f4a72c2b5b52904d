// All packaged pictures: {folder: {name: SVG}}.
import { folders as faces } from './faces.mjs';
import { folders as league } from './league.mjs';
import { folders as learnFeed } from './learn-feed.mjs';
import { folders as lessons } from './lessons.mjs';
import { folders as signs } from './signs.mjs';
import { folders as start } from './start.mjs';

export const folders = { ...start, ...learnFeed, ...lessons, ...faces, ...signs, ...league };
