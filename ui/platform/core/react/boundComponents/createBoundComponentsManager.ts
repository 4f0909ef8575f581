import type { FunctionComponent } from 'react';
import { ConnectedComponentWrapper, type Piece } from './ConnectedComponentWrapper';
import type { StateObserver } from './StateObserver';

interface BoundComponentsOptions<Type extends string> {
  allTypes: readonly Type[];
  /** The types of the parts, such as a report's filters, that the parent component renders elsewhere. */
  selectedTypes?: readonly Type[];
  mainStateObserver: StateObserver;
  typesInitializers: Partial<Record<Type, Piece>>;
  /**
   * Passes the parent component the parts that it renders elsewhere, such as a report's filters, by type:
   * `undefined` while they aren't available, nulls after the unmount.
   */
  onExposeComponents: (pieces?: Partial<Record<Type, FunctionComponent<object> | null>>) => void;
  visibilityCondition?: () => boolean;
}

/**
 * Lets a parent component render parts of its child elsewhere on the page. The child calls `init` when it
 * mounts, `adjustVisibility` after each update, and `destroy` when it unmounts.
 */
export function createBoundComponentsManager<Type extends string>({
  allTypes,
  selectedTypes = [],
  mainStateObserver,
  typesInitializers,
  onExposeComponents,
  visibilityCondition = () => true,
}: BoundComponentsOptions<Type>) {
  const pieces = new Map<Type, FunctionComponent<object>>();
  let isInitialised = false;
  let isExposed = false;

  const getPiece = (type: Type) => {
    if (!allTypes.includes(type)) throw new Error(`Unsupported bound component type: ${type}`);
    const initializer = typesInitializers[type];
    if (!initializer) throw new Error(`Unknown type: ${type}`);
    const piece =
      pieces.get(type) ?? ConnectedComponentWrapper({ mainStateObserver, ...initializer });
    pieces.set(type, piece);
    return piece;
  };

  const adjustVisibility = () => {
    if (selectedTypes.length === 0) return;
    const selected = selectedTypes.map((type) => [type, getPiece(type)] as const);
    const isVisible = visibilityCondition();
    if (isVisible !== isExposed) {
      isExposed = isVisible;
      if (isVisible) onExposeComponents(toRecord(selected));
      else onExposeComponents();
    }
    isInitialised = true;
  };

  const destroy = () => {
    if (!isInitialised) return;
    onExposeComponents(toRecord([...pieces.keys()].map((type) => [type, null] as const)));
    isInitialised = false;
    isExposed = false;
  };

  return { init: adjustVisibility, adjustVisibility, destroy };
}

function toRecord<Type extends string, Value>(entries: readonly (readonly [Type, Value])[]) {
  return Object.fromEntries(entries) as Partial<Record<Type, Value>>;
}
