import { transform } from 'lightningcss';

/**
 * The browsers for which Vite builds the styles. For other browsers, the plugin that splits `:is()` selectors
 * would also change the rest of the styles.
 */
const BROWSERS = {
  chrome: 94 << 16,
  edge: 94 << 16,
  firefox: 93 << 16,
  safari: (16 << 16) | (4 << 8),
};

/**
 * Vite plugin: `:is(.a, .b):hover` becomes `.a:hover, .b:hover`, also where this results from nested rules.
 * Browsers find a rule by the last class, id or element name in its selector. Without any, they try the rule
 * on each element of the page.
 *
 * @returns {import('vite').Plugin}
 */
export function splitSelectors() {
  return {
    name: 'worvio:split-selectors',
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        for (const file of Object.values(bundle)) {
          if (file.fileName.endsWith('.css')) file.source = splitRules(file.source);
        }
      },
    },
  };
}

export const splitRules = (css) =>
  transform({
    filename: 'styles.css',
    code: Buffer.from(css),
    minify: true,
    targets: BROWSERS,
    visitor: { Selector: split },
  }).code.toString();

function split(selector) {
  const start = selector.findLastIndex(({ type }) => type === 'combinator') + 1;
  const [before, last] = [selector.slice(0, start), selector.slice(start)];
  const choice = last.find(({ kind }) => kind === 'is');
  if (!choice?.selectors.length || last.some(isFound)) return [selector];
  const { selectors } = choice;
  // `.a :is(.b .c)` can't be split, since `.a` may contain `.b`, or the reverse.
  const isMovable = start === 0 || !selectors.flat().some(({ type }) => type === 'combinator');
  if (!isMovable || !isKnown(selectors) || !last.every(isListed)) return [selector];
  const others = last.filter((part) => part !== choice && part.type !== 'universal');
  const weight = weighHeaviest(selectors);
  return selectors.flatMap((one) => split([...before, ...weighAs(weight, one), ...others]));
}

const isFound = ({ type }) => ['class', 'id', 'type'].includes(type);

/** Whether all browsers know the selectors. An unknown one in a list would disable the others, too. */
const isKnown = (selectors) =>
  !/"kind":"custom|"vendorPrefix":\["?\w/.test(JSON.stringify(selectors));

/**
 * Whether a selector can stand in a list. Lists of pseudo-elements other than `::before`, `::after`,
 * `::placeholder` and `::selection` would be printed within `:is()`, which can't hold them.
 */
const isListed = ({ type, kind }) =>
  type !== 'pseudo-element' || ['before', 'after', 'placeholder', 'selection'].includes(kind);

/** The specificity of a selector: its numbers of ids, classes and element names. */
const weigh = (selector) => selector.reduce((sum, part) => add(sum, weighPart(part)), [0, 0, 0]);

function weighPart({ type, kind, selectors }) {
  if (type === 'id') return [1, 0, 0];
  if (type === 'type') return [0, 0, 1];
  // Scope selectors don't count: each `:has` begins with one that isn't written.
  if (kind === 'where' || kind === 'scope') return [0, 0, 0];
  if (['is', 'not', 'has'].includes(kind)) return weighHeaviest(selectors);
  return [0, Number(['class', 'attribute', 'pseudo-class'].includes(type)), 0];
}

const add = (one, other) => one.map((count, place) => count + other[place]);
const weighHeaviest = (selectors) =>
  selectors.map(weigh).reduce((most, one) => (isHeavier(one, most) ? one : most));
const isHeavier = (one, other) => {
  const place = one.findIndex((count, index) => count !== other[index]);
  return one[place] > other[place];
};

/**
 * Gives a selector from a split `:is()` the specificity that the whole `:is()` had, that of its heaviest
 * selector, so that the same rules apply as before. The added `:not(._)` counts as a class, and matches
 * everything. A selector that has more of one and less of another, as `a` has beside `.b`, goes into
 * `:where()`, where its own specificity doesn't count.
 */
function weighAs(weight, selector) {
  const own = weigh(selector);
  const missing = weight.map((count, place) => count - own[place]);
  return missing.some((count) => count < 0)
    ? [{ type: 'pseudo-class', kind: 'where', selectors: [selector] }, ...addWeight(weight)]
    : [...selector, ...addWeight(missing)];
}

const addWeight = (weight) =>
  ['id', 'class', 'type'].flatMap((type, place) =>
    Array.from({ length: weight[place] }, () => ({
      type: 'pseudo-class',
      kind: 'not',
      selectors: [[{ type, name: '_' }]],
    })),
  );
