// Our own rules for the linter. `oxlint.config.mjs` switches them on.
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join, sep } from 'node:path';

const TEXTS = ['Text', 'GradientText'];

/** Whether the element always contains a text, whichever way its conditions turn out. */
function hasText(node) {
  switch (node.type) {
    case 'JSXElement':
      return TEXTS.includes(node.openingElement.name.name) || node.children.some(hasText);
    case 'JSXFragment':
      return node.children.some(hasText);
    case 'JSXExpressionContainer':
      return hasText(node.expression);
    case 'ConditionalExpression':
      return hasText(node.consequent) && hasText(node.alternate);
    default:
      return false;
  }
}

/**
 * Whether a label can be undefined, as in `label={isJudged ? verdict : undefined}`. Such a label doesn't
 * count as a name.
 */
const mayBeMissing = (value) =>
  value?.name === 'undefined' ||
  (value?.type === 'ConditionalExpression' &&
    [value.consequent, value.alternate].some(mayBeMissing));

const isLabel = ({ name, value }) => name?.name === 'label' && !mayBeMissing(value?.expression);

const namedPressable = {
  create: (context) => ({
    JSXElement(element) {
      const { name, attributes } = element.openingElement;
      if (name.name !== 'Pressable' || attributes.some(isLabel) || hasText(element)) return;
      context.report({
        node: name,
        message: 'Give it a `label` or a `Text`. What is no control is a `TapSurface`.',
      });
    },
  }),
};

const FEATURES = `${sep}src${sep}features${sep}`;

/** The group and the feature that a file belongs to. */
const featureOf = (file) => file.split(FEATURES)[1]?.split(sep).slice(0, 2).join(sep);

/**
 * Features import each other by "#/features/…", because the linter checks the order of the groups by these
 * names. Relative imports would escape it.
 */
const namedFeatures = {
  create: (context) => ({
    ImportDeclaration({ source }) {
      const own = featureOf(context.filename);
      if (!own || !source.value.startsWith('.')) return;
      const other = featureOf(join(dirname(context.filename), source.value));
      if (!other || other === own || own.startsWith('debug')) return;
      context.report({ node: source, message: 'Import other features by "#/features/…".' });
    },
  }),
};

const ON_DRAWING =
  /^(use(Animated(Style|Props|Reaction|ScrollHandler)|DerivedValue)|scheduleOnUI|with(Timing|Spring))$/;
const ON_GESTURE = /^on(Begin|Start|Update|Change|End|Finalize)$/;

const isMarked = ({ body }) => body?.body?.[0]?.directive === 'worklet';

/** Whether phones run this function on the thread that draws. */
function isWorklet(node, { sourceCode }) {
  if (!/Function/.test(node.type)) return false;
  if (isMarked(node)) return true;
  if (node.parent.type !== 'CallExpression' || node.parent.callee === node) return false;
  const { name, object, property } = node.parent.callee;
  if (!ON_GESTURE.test(property?.name)) return ON_DRAWING.test(name);
  const gesture = sourceCode.getText(object);
  return gesture.startsWith('Gesture.') && !gesture.includes('runOnJS(true)');
}

/** Whether a function from one of our own files is marked to run on the thread that draws. */
function isMarkedThere(file, from, name) {
  const path = from.startsWith('#/')
    ? join(import.meta.dirname, '..', 'src', from.slice(2))
    : join(dirname(file), from);
  const source = [`${path}.ts`, `${path}.tsx`].find(existsSync);
  if (!source) return true;
  const [, text = ''] = readFileSync(source, 'utf8').split(
    new RegExp(`(?:function|const) ${name}\\b`),
  );
  return text.split(/\n\}?;?\n/)[0].includes("'worklet'");
}

/**
 * Reports a call on the thread that draws if the called function can't run there. Phones would crash, but
 * browsers have only one thread and don't show the fault.
 */
const callableWhileDrawing = {
  create: (context) => ({
    CallExpression({ callee }) {
      if (callee.type !== 'Identifier') return;
      let worklet = callee.parent;
      while (worklet && !isWorklet(worklet, context)) worklet = worklet.parent;
      if (!worklet) return;

      let scope = context.sourceCode.getScope(callee);
      while (scope && !scope.set.has(callee.name)) scope = scope.upper;
      const { type, node, parent } = scope?.set.get(callee.name).defs[0] ?? {};
      const isInside =
        node && node.range[0] >= worklet.range[0] && node.range[1] <= worklet.range[1];
      if (!node || isInside) return;

      const from = type === 'ImportBinding' ? parent.source.value : '';
      const isFine = from
        ? !/^[.#]/.test(from) || isMarkedThere(context.filename, from, node.imported?.name)
        : isMarked(node.init ?? node);
      if (isFine) return;
      context.report({
        node: callee,
        message:
          "Phones would crash here. Compute it before, or mark that function as a 'worklet'.",
      });
    },
  }),
};

/**
 * Reports what the phones' JavaScript engine lacks. The compiler accepts these, and tests run in an engine
 * that has them.
 */
const knownToPhones = {
  create: (context) => {
    const report = (node) => context.report({ node, message: 'Phones lack this.' });
    return {
      'MemberExpression > Identifier[name="toSorted"]': report,
      'Identifier[name="FinalizationRegistry"]': report,
      'Literal[regex.flags=/v/]': report,
    };
  },
};

export default {
  meta: { name: 'app' },
  rules: {
    'named-pressable': namedPressable,
    'named-features': namedFeatures,
    'callable-while-drawing': callableWhileDrawing,
    'known-to-phones': knownToPhones,
  },
};
