import { classicHost } from '../../core/navigation/classicHost';
import { KeySet } from '../../core/navigation/keySets/KeySet';
import { type Key, parseKey } from '../../core/navigation/keySets/KeySetSource';
import { HostPageStatePersistence } from '../../core/pageState/PageStatePersistence';
import { Router } from '../../core/router/Router';
import { encodeQueryParams } from '../../core/text/urlUtils';

/** The route parameter that contains the list of objects on the classic site. */
const CONTEXT_OBJECTS = 'contextObjects';

/** The key under which the classic site stores which object, such as an employee, was shown last. */
const getHostKey = (objectIdParameter: string) => `OBJ_SCROLLER:${objectIdParameter}`;

let read = { text: '', keys: KeySet.fromString('') };

/**
 * Steps through the objects with which a page was opened. The list of these objects is stored in the route,
 * from which each method reads it.
 */
class ObjectScrollerServiceClass {
  /** Whether the page was opened with several objects, such as employees, to step through. */
  isAvailable(objectIdParameter: string) {
    const keys = getKeys();
    return keys.getSize() > 1 && this.getCurrentObjectNumber(objectIdParameter) > 0;
  }

  hasPreviousObject(objectIdParameter: string) {
    return getKeys().hasPrevKey(getCurrentId(objectIdParameter));
  }

  hasNextObject(objectIdParameter: string) {
    return getKeys().hasNextKey(getCurrentId(objectIdParameter));
  }

  /** The position of the page's object in the list of objects, from 1. 0 for an object outside the list. */
  getCurrentObjectNumber(objectIdParameter: string) {
    return (getKeys().getKeyIndex(getCurrentId(objectIdParameter)) ?? -1) + 1;
  }

  getObjectsAmount() {
    return getKeys().getSize();
  }

  /** Resolves once the object's page has been requested. Rejects if there is no such object. */
  async navigateToPreviousObject(objectIdParameter: string) {
    const id = getCurrentId(objectIdParameter);
    await openObject(objectIdParameter, await KeySet.fromString(getList()).getPrevKey(id));
  }

  async navigateToNextObject(objectIdParameter: string) {
    const id = getCurrentId(objectIdParameter);
    await openObject(objectIdParameter, await KeySet.fromString(getList()).getNextKey(id));
  }
}

export const ObjectScrollerService = new ObjectScrollerServiceClass();

function getList() {
  return classicHost.isInClassicHost()
    ? Router.getParam(CONTEXT_OBJECTS)
    : Router.getStateProperty('objectScrollerData')?.objects;
}

/** Parses the objects' keys only if they have changed, since there may be thousands of them. */
function getKeys() {
  const text = getList() ?? '';
  if (text !== read.text) read = { text, keys: KeySet.fromString(text) };
  return read.keys;
}

function getCurrentId(objectIdParameter: string): Key {
  if (classicHost.isInClassicHost()) restoreId(objectIdParameter);
  const text = Router.getParam(objectIdParameter) ?? '';
  const key = parseKey(text);
  return key === Number(text) ? key : text;
}

/** The classic site reopens a page with its first object. This restores the object shown last. */
function restoreId(objectIdParameter: string) {
  const id = HostPageStatePersistence.getSavedStateFragmentAndClear(getHostKey(objectIdParameter));
  if (id || id === 0) Router.addParams({ [objectIdParameter]: id });
}

type Step = Awaited<ReturnType<KeySet['getNextKey']>>;

/** Replaces this page with that of another object. */
async function openObject(objectIdParameter: string, { newKey, newRef }: Step) {
  const objects = newRef.toString();
  const params = { ...Router.getParams(), [objectIdParameter]: newKey };
  const { _id, ...state } = Router.getState();
  const open = (query: Record<string, unknown>) =>
    Router.replace({
      to: `${Router.ref}?${encodeQueryParams(query)}`,
      state: { ...state, objectScrollerData: { objects } },
    });
  if (!classicHost.isInClassicHost()) {
    open(params);
    return;
  }

  const previous = getCurrentId(objectIdParameter);
  await keepInHost(objectIdParameter, newKey);
  // Passes the list of objects to the next page. The list may have grown while looking up the object.
  open({ ...params, [CONTEXT_OBJECTS]: objects }).then(() => {
    const isRefused = getCurrentId(objectIdParameter) === previous;
    if (isRefused) keepInHost(objectIdParameter, previous);
  });
}

/** Stores the shown object's id on the classic site. If that fails, the object is shown all the same. */
async function keepInHost(objectIdParameter: string, id: Key) {
  try {
    await HostPageStatePersistence.saveState({ [getHostKey(objectIdParameter)]: id });
  } catch (error) {
    console.error('The classic page will forget which object was shown.', error);
  }
}
