import type { BeforeClose } from './stack/GenericPopup';

/**
 * Lets the component that a popup shows decide about its closing: the reference records it, and the
 * question goes to its method of the given name. Without one nothing refuses.
 */
export function askShownComponent(methodName?: string) {
  let shown: Partial<Record<string, unknown>> | null = null;
  const onBeforeClose: BeforeClose = (record) => {
    const method = methodName && shown?.[methodName];
    return typeof method === 'function' ? method.call(shown, record) : undefined;
  };
  const ref = (component: object | null) => {
    shown = component as typeof shown;
  };
  return { ref, onBeforeClose };
}
