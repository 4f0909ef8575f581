/*
 * Checks that slots are found in nested fragments and that the flattened children have distinct
 * keys.
 */
import { Fragment, type ReactNode } from 'react';
import { expect, test } from 'vitest';
import { listChildren } from './listChildren';
import { findSlot } from './slots';

const Header = ({ title }: { title: string }) => <h1>{title}</h1>;
const Content = ({ children }: { children?: ReactNode }) => children;

test('finds slots also within fragments, and gives equal keys in two of them keys of their own', () => {
  const children = [
    false,
    <Fragment key="a">
      <Content key="1" />
      {null}
      <Fragment key="inner">
        <Header key="2" title="first" />
      </Fragment>
    </Fragment>,
    <Fragment key="b">
      <Content key="1" />
      <Header key="2" title="second" />
    </Fragment>,
  ];
  // Order counts, not depth: the header two fragments deep comes before the one in `b`.
  expect(findSlot(children, Header)?.props.title).toBe('first');
  // Both fragments use the keys `1` and `2`, so the fragment must play a part in a child's new
  // key.
  const keys = listChildren(children).map((child) => child && (child as { key: string }).key);
  expect(new Set(keys).size).toBe(4);
});
