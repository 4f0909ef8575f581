/*
 * Checks `chooseScreen` as a function of the state alone: each row gives a situation, the fields
 * that differ from `STARTED`, and the expected screen.
 */
import { expect, test } from 'vitest';
import { type ContainerState, chooseScreen } from './chooseScreen';

const STARTED: ContainerState = { starting: false, siblingChosen: false, integrityRisk: false };
const USER = { userConfig: { webUrl: 'https://a.example' }, target: 'https://a.example' };

// Rows that combine conditions fix the precedence: an integrity risk beats the chosen sibling
// product, which beats a start under way, which in turn beats the clock.
test.each<[string, Partial<ContainerState>, string]>([
  ['nobody has signed in', { status: 'online' }, 'regions'],
  ['nobody has signed in, and there is no network', { status: 'offline' }, 'regions'],
  ['a user goes online', { ...USER, status: 'online' }, 'loading'],
  ['a user without a network', { ...USER, status: 'offline' }, 'clock'],
  ['a user whose site doesn’t answer', { ...USER, status: 'pending' }, 'clock'],
  ['a link takes the user along', { ...USER, status: 'online', target: undefined }, 'regions'],
  ['the start is under way', { ...USER, status: 'offline', starting: true }, 'loading'],
  ['the sibling product was chosen', { siblingChosen: true, starting: true }, 'sibling'],
  ['the phone isn’t safe', { siblingChosen: true, integrityRisk: true }, 'loading'],
])('%s', (_name, state, screen) => {
  expect(chooseScreen({ ...STARTED, ...state })).toBe(screen);
});
