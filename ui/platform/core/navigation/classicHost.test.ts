import { afterEach, expect, test } from 'vitest';
import { classicHost, connectClassicHost } from './classicHost';

const standIn = { ...classicHost };

afterEach(() => {
  Object.assign(classicHost, standIn);
  delete window.parent.classicHost;
});

test('the page around the client takes over when it is a host', () => {
  connectClassicHost();
  expect(classicHost.isInClassicHost()).toBe(false);
  expect(classicHost.getScreenParam('x', 'none')).toBe('none');
  window.parent.classicHost = {
    ...standIn,
    isInClassicHost: () => true,
    getWindowId: () => 'w1',
  };
  connectClassicHost();
  expect([classicHost.isInClassicHost(), classicHost.getWindowId()]).toEqual([true, 'w1']);
});
