import { classicHost } from '../../core/navigation/classicHost';
import { KeySet } from '../../core/navigation/keySets/KeySet';
import { type Key, parseKey } from '../../core/navigation/keySets/KeySetSource';
import { HostPageStatePersistence } from '../../core/pageState/PageStatePersistence';
import { Router } from '../../core/router/Router';
import { encodeQueryParams } from '../../core/text/urlUtils';

/** The route parameter with the records to step through, if the service's older site embeds the client. */
const CONTEXT_OBJECTS = 'contextObjects';

/** The key under which the classic site stores which record, such as an employee, was shown last. */
const getHostKey = (objectIdParameter: string) => `OBJ_SCROLLER:${objectIdParameter}`;

let read = { text: '', keys: KeySet.fromString('') };

/**
 * Steps through the records, such as employees, with which a page was opened. The list of these records is
 * stored in the route, from which each method reads it.
 */
class ObjectScrollerServiceClass {
  /** Whether the page was opened with several records, such as employees, to step through. */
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

  /** The position, from 1, of the shown record in the list to step through. 0 if it isn't in the list. */
  getCurrentObjectNumber(objectIdParameter: string) {
    return (getKeys().getKeyIndex(getCurrentId(objectIdParameter)) ?? -1) + 1;
  }

  getObjectsAmount() {
    return getKeys().getSize();
  }

  /**
   * Opens the previous record of the list, such as an employee. Resolves once its page has been requested.
   * Rejects if there is no such record.
   */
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

/** Parses the records' keys only if they have changed, since there may be thousands of them. */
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

/** The classic site reopens a page with the first record of its list. Restores the one shown last. */
function restoreId(objectIdParameter: string) {
  const id = HostPageStatePersistence.getSavedStateFragmentAndClear(getHostKey(objectIdParameter));
  if (id || id === 0) Router.addParams({ [objectIdParameter]: id });
}

type Step = Awaited<ReturnType<KeySet['getNextKey']>>;

/** Replaces this page with that of another record in the list, such as the next employee. */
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
  // Passes the list of records to the next page. The list may have grown while looking up the record.
  open({ ...params, [CONTEXT_OBJECTS]: objects }).then(() => {
    const isRefused = getCurrentId(objectIdParameter) === previous;
    if (isRefused) keepInHost(objectIdParameter, previous);
  });
}

/**
 * Stores the shown record's id on the classic site, so that the page reopens with this record. If that fails,
 * the record is shown all the same.
 */
async function keepInHost(objectIdParameter: string, id: Key) {
  try {
    await HostPageStatePersistence.saveState({ [getHostKey(objectIdParameter)]: id });
  } catch (error) {
    console.error('The classic page will forget which object was shown.', error);
  }
}
