/*
 * Builds density values and tells whether one is compact. The scope list passed in is never
 * changed, since surrounding components may still use it.
 */
import {
  DENSITY_CLASSES,
  DENSITY_SCOPES,
  DENSITY_TYPE,
  type DensityScope,
  type DensityType,
  type DensityValue,
} from './DensityContext';

export function checkDensityScope(type?: DensityType, scope?: string) {
  if (!scope || (type && Object.hasOwn(DENSITY_SCOPES[type], scope))) return true;
  throw new Error('[compactness]: unsupported configuration');
}

export function buildDensity(
  type?: DensityType,
  scope?: DensityScope,
  scopeArray: readonly DensityScope[] = [],
  isOn = true,
): DensityValue {
  // Comes before the return for a missing type, so a scope without a type throws instead of being
  // dropped.
  checkDensityScope(type, scope);
  if (!type) return { scopeArray: [] };
  if (!isOn) return { type, scopeArray: scopeArray.filter((other) => other !== scope) };
  const isNew = scope && !scopeArray.includes(scope);
  // Adding a scope twice keeps the same array.
  return { type, scopeArray: isNew ? [...scopeArray, scope] : scopeArray };
}

export function isCompact(density?: DensityValue) {
  return density?.type === DENSITY_TYPE.COMPACT;
}

export function getCompactModifiers(density?: DensityValue) {
  return { [DENSITY_CLASSES.COMPACT]: isCompact(density) };
}
