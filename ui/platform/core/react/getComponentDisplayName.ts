/** What names a component in warnings and in the names of its wrappers. */
export function getComponentDisplayName(component: { displayName?: string; name?: string }) {
  return component.displayName || component.name || 'Component';
}
