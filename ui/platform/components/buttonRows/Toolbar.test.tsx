/*
 * Resizes a toolbar in a real browser and checks which buttons stay in each section.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Toolbar } from './Toolbar';

/**
 * Each letter becomes a 50px button and its key, so letters can't repeat.
 */
const mount = (labels: string) =>
  [...labels].map((label) => (
    <button key={label} type="button" style={{ width: 50 }}>
      {label}
    </button>
  ));

test('the buttons in the middle leave first, and only where the bar has no room', async () => {
  const screen = await render(
    <div style={{ width: 600 }}>
      <Toolbar
        leftSection={{ children: mount('ABCDEF'), hasSpaces: false }}
        rightSection={{ children: mount('XYZ'), hasSpaces: false }}
      />
    </div>,
  );
  const box = screen.container.firstElementChild as HTMLElement;
  const listButtons = () =>
    [...box.querySelectorAll('.c-toolbar__item')].map((section) =>
      [...section.querySelectorAll('.c-collapsible-group__item')]
        .map(({ textContent }) => textContent)
        .join(''),
    );
  // All nine buttons take 450px, so 510px still holds them and 400px doesn't. The last step widens
  // the bar again, to check that hidden buttons return.
  for (const [width, left, right] of [
    [600, 'ABCDEF', 'XYZ'],
    [510, 'ABCDEF', 'XYZ'],
    [400, 'ABC', 'XYZ'],
    [260, 'A', 'Z'],
    [510, 'ABCDEF', 'XYZ'],
  ] as const) {
    box.style.width = `${width}px`;
    // Lets a frame and then a task pass, so that the toolbar can react to the new width before its
    // buttons are read.
    await new Promise(requestAnimationFrame);
    await new Promise((resolve) => setTimeout(resolve));
    expect(listButtons(), `${width} px`).toEqual([left, right]);
  }
});
