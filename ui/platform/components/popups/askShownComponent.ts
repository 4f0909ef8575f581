import type { PopupControls } from './stack/GenericPopup';

/**
 * Lets the component that a popup shows refuse to close, by its method of the given name. With `reportsChanges`,
 * the component tells that it only refuses because of changes that `DirtyStateService` knows. Returns the ref
 * callback for this component.
 */
export function askShownComponent(popup: PopupControls, methodName?: string) {
  let shown: Partial<Record<string, unknown>> | null = null;
  const findMethod = () => {
    const method = methodName && shown?.[methodName];
    return typeof method === 'function' ? method : undefined;
  };
  popup.setOnBeforeClose(
    (record) => findMethod()?.call(shown, record),
    () => findMethod() !== undefined && !shown?.reportsChanges,
  );
  return (component: object | null) => {
    shown = component as typeof shown;
  };
}
