/*
 * Tests `IllustrativeIcon` in a real browser: the loaded drawings and their colour classes, the
 * order of the modifiers, and the error for an unknown name. The first test has to wait, since the
 * drawings arrive after the first render.
 */
import { Component, type ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { DarkBackgroundThemingComp } from '../theming/themeSurfaces';
import { IllustrativeIcon } from './IllustrativeIcon';
import type { IllustrationName } from './illustrations/illustrationNames';

const names = Object.values(IllustrativeIcon.NAMES);

/** The classes that a shape can have, each with the fill that applies without a stylesheet. */
const ROLES = new Map([
  ['svg-light-color', '#ACACAC'],
  ['svg-dark-color', '#494949'],
  ['svg-bg1-color', '#F5F5F5'],
  ['svg-bg2-color', '#E8E8E8'],
  ['svg-surface-light-color', '#fff'],
  ['svg-grey-light-color', '#C9C9C9'],
  ['svg-grey-dark', '#989898'],
  ['svg-middle-color', 'gray'],
]);

/**
 * Shows the message of an error thrown below it, so that a test can read as text what a component
 * threw while rendering.
 */
class Boundary extends Component<{ children: ReactNode }> {
  override state = { message: '' };
  static getDerivedStateFromError = (error: Error) => ({ message: error.message });
  override render = () => this.state.message || this.props.children;
}

test('each name has its own drawing, all of whose shapes can be recoloured', async () => {
  const { container } = await render(
    names.map((name) => <IllustrativeIcon key={name} iconName={name} />),
  );
  // Until the drawings are loaded, every icon is the same plain disc. The check is repeated until
  // each group has its own class, such as "team-128" for "team", in the order of the names.
  await vi.waitFor(() =>
    expect(
      [...container.querySelectorAll('i > svg > g')].map((group) => group.classList[0]),
    ).toEqual(names.map((name) => `${name}-128`)),
  );
  // The whole class attribute is looked up, so a shape with a second class fails, as does one
  // whose fill differs from that of its role.
  const shapes = [...container.querySelectorAll('svg :not(g)')];
  const wrong = shapes.filter(
    (shape) => ROLES.get(shape.getAttribute('class') ?? '') !== shape.getAttribute('fill'),
  );
  expect(wrong).toEqual([]);
});

test('a status comes before the class of the element, the dark surface after it', async () => {
  const { container } = await render(
    <>
      <IllustrativeIcon iconName="team" modifiers="m-gray" />
      <DarkBackgroundThemingComp>
        <IllustrativeIcon iconName="team" modifiers={{ 'm-error-status': true, 'm-gray': false }} />
      </DarkBackgroundThemingComp>
    </>,
  );
  expect([...container.querySelectorAll('i')].map((icon) => icon.className)).toEqual([
    'm-gray c-illustrative-icon',
    'm-error-status c-illustrative-icon m-cm-dark',
  ]);
  expect(container.querySelector('svg')?.getAttribute('aria-hidden')).toBe('true');
});

// "At once" means during the first render, without waiting for the drawings to load.
test('a name without a drawing fails at once', async () => {
  // React also logs errors that a boundary catches, which would clutter the test's output.
  const silent = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { container } = await render(
    <Boundary>
      <IllustrativeIcon iconName={'unicorn' as IllustrationName} />
    </Boundary>,
  );
  expect(container.textContent).toBe('There is no icon for unicorn');
  silent.mockRestore();
});
