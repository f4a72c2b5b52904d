import { grounds } from './grounds.mjs';
import { people } from './people.mjs';
import { things } from './things.mjs';

export const figures = { ...grounds, ...people, ...things };
