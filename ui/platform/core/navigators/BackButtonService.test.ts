/*
 * Checks when the back button is enabled, what it publishes and which way back it takes. The
 * router and the classic host are replaced by spies, so a test plays a page by assigning `state`
 * and plays events by calling the listeners that `start` has registered.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { classicHost } from '../navigation/classicHost';
import { type HistoryState, Router } from '../router/Router';
import { BACK_BUTTON_EVENTS, BackButtonServiceClass } from './BackButtonService';

let service: BackButtonServiceClass;
let state: HistoryState;
const publish = vi.fn();
const { BACK_BUTTON_STATE_CHANGE } = BACK_BUTTON_EVENTS;

beforeEach(() => {
  state = {};
  // Reads `state` at the time of the call, so a test can change pages by assigning a new object.
  vi.spyOn(Router, 'getState').mockImplementation(() => state);
  vi.spyOn(Router, 'back').mockReturnValue();
  vi.spyOn(Router, 'navigate').mockReturnValue();
  vi.spyOn(classicHost, 'goBack').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  // A new service for each test, so that no fallback or host state carries over.
  service = new BackButtonServiceClass();
  service.subscribe(BACK_BUTTON_STATE_CHANGE, publish);
});

afterEach(() => {
  vi.restoreAllMocks();
  publish.mockClear();
});

test('outside a classic page the way back opens after the first screen', () => {
  const routeChange = vi.spyOn(Router, 'routeChange');
  service.start();
  state = { isFirstScreen: true };
  expect([service.isBackButtonEnabled, service.isActive()]).toEqual([false, false]);
  state = {};
  const route = { path: 'a', ref: 'a', feature: 'a', function: '', view: 'a', viewPath: 'a' };
  // Calls the recorded listener by hand, as a route change would. The page is no longer the first
  // screen, so `true` is published.
  routeChange.mock.lastCall?.[0]({ ...route, params: {} }, false);
  expect(publish.mock.calls).toEqual([[true]]);
  // This spy still calls the real `routeChange`, so the listener must be taken off the shared
  // router again.
  Router.removeRouteChange(routeChange.mock.lastCall?.[0] ?? (() => {}));
});

test('inside a classic page the host decides, and goes back itself', () => {
  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  const onBackState = vi.spyOn(classicHost, 'onBackState');
  vi.spyOn(Router, 'routeChange').mockReturnValue();
  service.start();
  // The host has reported nothing yet, so the button stays disabled whatever the client's history
  // says.
  state = { isFirstScreen: true, isLinked: true };
  expect(service.isBackButtonEnabled).toBe(false);
  onBackState.mock.lastCall?.[0]({ enabled: true });
  expect([service.isBackButtonEnabled, publish.mock.calls]).toEqual([true, [[true]]]);
  service.goBack();
  expect(classicHost.goBack).toHaveBeenCalledTimes(1);
  expect(Router.back).not.toHaveBeenCalled();
});

test('a linked page goes back in history, others to their fallback', () => {
  const fallback = vi.fn();
  state = { isLinked: true };
  service.registerFallback('team');
  service.goBack();
  expect(Router.back).toHaveBeenCalledTimes(1);
  expect(Router.navigate).not.toHaveBeenCalled();
  // `true` passes over the link, so the fallback route opens although the page is linked.
  service.goBack(true);
  expect(Router.navigate).toHaveBeenCalledWith('team', { isLinked: false });
  state = {};
  service.registerFallback(fallback);
  service.goBack();
  expect(fallback).toHaveBeenCalledTimes(1);
  service.clearFallback();
  service.goBack();
  // With no link and no fallback, history is the last resort; this is the second call, after the
  // linked one above.
  expect(Router.back).toHaveBeenCalledTimes(2);
});

test('the linking page may name the way back', () => {
  expect(service.getBackButtonLabel()).toBe('Back to list');
  state = { backButtonLabel: 'Team' };
  expect(service.getBackButtonLabel()).toBe('Team');
});
