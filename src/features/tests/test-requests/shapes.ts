/*
 * Describes the least that the test replies must contain. Any section may be missing or null, but
 * a result needs its module and a score, either a number or a decimal string.
 */
import type { Shape, Valibot } from '#/store/reply-shape';

const SECTIONS = ['vocabulary', 'grammar', 'listening', 'speaking', 'make_sentence'];

const sections = (v: Valibot) =>
  Object.fromEntries(SECTIONS.map((name) => [name, v.nullish(v.array(v.object({})))]));

export const stageTest: Shape = (v) => v.object(sections(v));

export const stageTestResult: Shape = (v) =>
  v.object({
    module: v.object(sections(v)),
    total_score: v.union([v.number(), v.pipe(v.string(), v.decimal())]),
  });
