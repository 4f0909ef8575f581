import { getComponentDisplayName } from './getComponentDisplayName';

export { withAbortableContext } from './withAbortableContext';
export { getComponentDisplayName };

/** The component's name, without the "Styled(…)" that is added to styled components. */
export function getComponentName(component: { displayName?: string; name?: string }) {
  return getComponentDisplayName(component).replace('Styled(', '').replace(')', '');
}

/** The "data-test" value of a form control's part. */
export function buildDataTestKey(...parts: (string | number | false | null | undefined)[]) {
  return parts.filter(Boolean).join('--');
}

/** Ignores a request that was aborted because its component has unmounted; throws all other errors again. */
export function componentErrorHandler(error: unknown) {
  if (!isAborted(error)) throw error;
  console.debug('A request was dropped, since its component is gone.');
}

function isAborted(error: unknown) {
  return (
    typeof error === 'object' &&
    error !== null &&
    'isHttpRequestAborted' in error &&
    error.isHttpRequestAborted === true
  );
}
