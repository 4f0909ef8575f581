import type { PopupControls } from './stack/GenericPopup';

/**
 * Lets the component that a popup shows decide about its closing: the reference that is returned records
 * it, and the question goes to its method of the given name. Without one nothing refuses.
 */
export function askShownComponent(popup: PopupControls, methodName?: string) {
  let shown: Partial<Record<string, unknown>> | null = null;
  const findMethod = () => {
    const method = methodName && shown?.[methodName];
    return typeof method === 'function' ? method : undefined;
  };
  popup.setOnBeforeClose(
    (record) => findMethod()?.call(shown, record),
    () => findMethod() !== undefined,
  );
  return (component: object | null) => {
    shown = component as typeof shown;
  };
}
