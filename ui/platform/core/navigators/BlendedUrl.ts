/*
 * Opens a page at one of two addresses, chosen at the time of each move by whether the client runs
 * inside the classic site. The constructor checks and keeps both targets; a move builds the
 * address from the fitting one and hands it to `ClassicNavigator` or `SpaNavigator`, which ask
 * about unsaved changes and save state. A move doesn't change the targets, so one link can be used
 * repeatedly.
 */
import { isObject } from '../../runtime/objects/objectUtils';
import {
  buildClassicUrl,
  buildSpaUrl,
  type ClassicTarget,
  isUiControl,
  type SpaTarget,
} from '../navigation/blendedAddresses';
import { classicHost } from '../navigation/classicHost';
import { KeySet } from '../navigation/keySets/KeySet';
import type { Key } from '../navigation/keySets/KeySetSource';
import { ClassicNavigator, SpaNavigator } from './navigators';

interface RouteOptions {
  /** Keeps the state of the page for the user's return. */
  isSaveState?: boolean;
  /**
   * Has an effect only when the state is saved; a plain move ignores it.
   */
  excludeSavedStateKeys?: readonly string[];
}

/**
 * Exactly one of the two forms is given. The `undefined` members let the type checker conclude
 * from a missing `selectedObjectIds` that the key set is there.
 */
type Selection =
  | { selectedObjectIds: readonly Key[]; selectedObjectIdsKeySet?: undefined }
  | { selectedObjectIds?: undefined; selectedObjectIdsKeySet: KeySet };

/** A link with two addresses of a page: one for use within the classic site, and the client's own. */
export class BlendedUrl {
  private readonly spa: SpaTarget;
  private readonly classic: ClassicTarget;

  constructor({ spa, classic }: { spa: SpaTarget; classic: ClassicTarget }) {
    if (!isObject(spa)) throw new Error('[BlendedUrl] Spa URL must be specified as object.');
    if (!isObject(classic) && typeof classic !== 'string') {
      throw new Error('[BlendedUrl] Classic URL must be specified as object/string.');
    }
    this.spa = spa;
    this.classic = classic;
  }

  /**
   * A plain move returns nothing. With `isSaveState` the result is a promise, which also resolves
   * when the user chooses to stay.
   */
  route({ isSaveState = false, excludeSavedStateKeys }: RouteOptions = {}) {
    if (classicHost.isInClassicHost()) {
      const classicUrl = buildClassicUrl(this.classic);
      if (!isSaveState) return ClassicNavigator.navigate({ classicUrl });
      return ClassicNavigator.navigateWithSavedState({ classicUrl, excludeSavedStateKeys });
    }
    const spaUrl = buildSpaUrl(this.spa);
    if (!isSaveState) return SpaNavigator.navigate({ spaUrl });
    return SpaNavigator.navigateWithSavedState({ spaUrl, excludeSavedStateKeys });
  }

  routeWithSavedState(options: RouteOptions = {}) {
    // `isSaveState` comes last, so the caller's options can't switch it off.
    return this.route({ ...options, isSaveState: true });
  }

  /** Opens the first of the selected objects; the page can step through the others. */
  routeToSelectedObjectsWithSavedState({
    selectedObjectIds,
    selectedObjectIdsKeySet,
    idParameterName = 'id',
    excludeSavedStateKeys,
  }: Selection & { idParameterName?: string; excludeSavedStateKeys?: readonly string[] }) {
    // An empty array also takes the first branch, as it is truthy.
    const keySet = selectedObjectIds
      ? KeySet.fromArray(selectedObjectIds)
      : selectedObjectIdsKeySet;
    const objects = keySet.toString();
    // For the ids 5, 7 and 9 and the name `employeeId` this is `{ employeeId: 5 }`, while
    // `objects` is "5,7,9".
    const id = { [idParameterName]: keySet.getFirstKey() };

    if (classicHost.isInClassicHost()) {
      const classicUrl = buildClassicUrl(
        addParams(this.classic, { contextObjects: objects, ...id }),
      );
      return ClassicNavigator.navigateWithSavedState({ classicUrl, excludeSavedStateKeys });
    }
    return SpaNavigator.navigateWithSavedState({
      spaUrl: buildSpaUrl({ ...this.spa, params: { ...this.spa.params, ...id } }),
      nextPageState: { objectScrollerData: { objects } },
      excludeSavedStateKeys,
    });
  }
}

/** Adds parameters to the address. Screens of the classic site and complete addresses stay as they are. */
function addParams(classic: ClassicTarget, params: Record<string, unknown>): ClassicTarget {
  // Targets of these two kinds open without the selection.
  if (typeof classic === 'string' || isUiControl(classic)) return classic;
  // Copies instead of changing the link's own target. On equal names the added parameter wins.
  return { ...classic, params: { ...classic.params, ...params } };
}
