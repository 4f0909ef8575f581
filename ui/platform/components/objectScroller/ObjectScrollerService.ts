import { classicHost } from '../../core/navigation/classicHost';
import { KeySet } from '../../core/navigation/keySets/KeySet';
import { type Key, parseKey } from '../../core/navigation/keySets/KeySetSource';
import { HostPageStatePersistence } from '../../core/pageState/PageStatePersistence';
import { Router } from '../../core/router/Router';
import { encodeQueryParams } from '../../core/text/urlUtils';

/** The route parameter that holds the list in the classic host. */
const CONTEXT_OBJECTS = 'contextObjects';

/** Under this, the classic host keeps the object that was stepped to. */
const getHostKey = (objectIdParameter: string) => `OBJ_SCROLLER:${objectIdParameter}`;

let read = { text: '', keys: KeySet.fromString('') };

/**
 * Steps through the objects with which a page was opened. Their list goes along with the route, and is
 * read there each time.
 */
class ObjectScrollerServiceClass {
  /** Whether there is another object to step to. */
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

  /** From 1; 0 for an object that isn't in the list. */
  getCurrentObjectNumber(objectIdParameter: string) {
    return (getKeys().getKeyIndex(getCurrentId(objectIdParameter)) ?? -1) + 1;
  }

  getObjectsAmount() {
    return getKeys().getSize();
  }

  /** Fulfils once the page of the object has been asked for; rejects when there is no such object. */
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

/** Thousands of keys are read once, not for each drawing. */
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

/** The host opens a page again with the object that it was first opened with. */
function restoreId(objectIdParameter: string) {
  const id = HostPageStatePersistence.getSavedStateFragmentAndClear(getHostKey(objectIdParameter));
  if (id || id === 0) Router.addParams({ [objectIdParameter]: id });
}

type Step = Awaited<ReturnType<KeySet['getNextKey']>>;

/** Asks for the page of another object in place of this one. */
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
  // The keys of a long list come page by page, so it may have changed with the step.
  open({ ...params, [CONTEXT_OBJECTS]: objects }).then(() => {
    const isRefused = getCurrentId(objectIdParameter) === previous;
    if (isRefused) keepInHost(objectIdParameter, previous);
  });
}

/** What can't be kept holds nobody on the page. */
async function keepInHost(objectIdParameter: string, id: Key) {
  try {
    await HostPageStatePersistence.saveState({ [getHostKey(objectIdParameter)]: id });
  } catch (error) {
    console.error('The classic page will forget which object was shown.', error);
  }
}
