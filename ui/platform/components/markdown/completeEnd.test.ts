/*
 * Runs `completeEnd` on pairs of a text that may be cut off and the text expected from it, one
 * test for each pair.
 */
import { expect, test } from 'vitest';
import { completeEnd } from './completeEnd';

// Pairs with two equal texts guard against completing too much: in `2**3`, the stars follow a
// digit and so open no bold words. An escaped `\|` doesn't separate columns, so `| a \| b | c |`
// needs only two.
test.each([
  ['Plain', 'Plain'],
  ['| Name', '| Name\n|-|'],
  ['Hours:\n\n| Name | Ho', 'Hours:\n\n| Name | Ho\n|-|-|'],
  ['| a \\| b | c |\n', '| a \\| b | c |\n|-|-|'],
  ['| Name | Hours |\n| --', '| Name | Hours |\n|-|-|'],
  ['Hours:\n|', 'Hours:\n'],
  ['| a | b |\n|-|-|\n| 1', '| a | b |\n|-|-|\n| 1'],
  ['| a |\n| b', '| a |\n| b'],
  ['Is **bo', 'Is **bo**'],
  ['Is **bold wor ', 'Is **bold wor**'],
  ['Is **bold*', 'Is **bold**'],
  ['Is **', 'Is '],
  ['2**3', '2**3'],
  ['Press the ` key', 'Press the ` key'],
  ['**A**, (**B', '**A**, (**B**'],
  ['* **Na', '* **Na**'],
  ['Is **bold** now', 'Is **bold** now'],
  ['Run `np', 'Run `np`'],
  ['See [the page](https://exa', 'See the page'],
  ['See [the pa', 'See the pa'],
  ['See [3]', 'See [3]'],
  ['- [x', '- '],
  ['![A chart](data:image/png;base64,iVBOR', 'A chart'],
  ['Look:\n```merm', 'Look:\n'],
  ['```mermaid\nflowchart LR\nA["**', '```mermaid\nflowchart LR\nA["**'],
  ['```\n| a\n```\nIs **bo', '```\n| a\n```\nIs **bo**'],
])('%j is read as %j', (text, expected) => {
  expect(completeEnd(text)).toBe(expected);
});
