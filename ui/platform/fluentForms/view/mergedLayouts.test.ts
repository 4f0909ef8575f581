/*
 * Checks how neighbouring nodes are split into runs, depending on whether they can share a layout.
 */
import { expect, test } from 'vitest';
import { FluentFormBuilder as build } from '../../forms/FluentFormBuilder';
import type { AnyModel } from '../../forms/FormModel';
import { groupNodesByLayout } from './mergedLayouts';

const field = () => build.newTextInput();
const wide = () => field().setIsWide(true);
const group = () => build.newSection();
const column = () => build.newColumnLayout({ layout: 1 });
const combo = () => build.newFormGridItemComboLayout({});

test.each<[string, AnyModel[], number[]]>([
  ['a wide field stands between two blocks', [field(), field(), wide(), field()], [2, 1, 1]],
  ['wide fields share theirs', [wide(), wide()], [2]],
  ['groups and columns stand alone', [field(), group(), column(), column()], [1, 1, 1, 1]],
  ['inputs side by side are one of the fields', [field(), combo(), field()], [3]],
  ['actions go with fields', [field(), build.newBasicAction()], [2]],
  [
    'a wide field with other distances has its own',
    [wide(), wide().setIsFormWhenWide(false)],
    [1, 1],
  ],
])('%s', (_, models, expected) => {
  const items = models.map((model) => ({ model }));
  // The container is a widget and not a layout, so the default column layout applies, which has no
  // `isDoubleColumn`. A wide field sets that prop to true, so narrow, narrow, wide, narrow gives
  // runs of 2, 1 and 1.
  const runs = groupNodesByLayout(items, build.newWidget() as unknown as AnyModel);
  expect(runs.map((run) => run.items.length)).toEqual(expected);
});
