import { type ReactNode, useContext, useMemo } from 'react';
import { surrounder } from '../../core/react/wrapper';
import { Device } from '../../core/shell/Device';
import {
  DENSITY_SCOPES,
  DENSITY_TYPE,
  DensityContext,
  type DensityScope,
  type DensityValue,
} from './DensityContext';
import { buildDensity, isCompact } from './densityRules';

interface Children {
  children?: ReactNode;
}

const COMPACT = buildDensity(DENSITY_TYPE.COMPACT);
const DEFAULT = buildDensity(DENSITY_TYPE.DEFAULT);

export function Density({ density, children }: Children & { density: DensityValue }) {
  return <DensityContext value={density}>{children}</DensityContext>;
}

/** Renders its children in compact density. Density settings from outside have no effect inside. */
export const CompactOn = ({ children }: Children) => (
  <Density density={COMPACT}>{children}</Density>
);

export const DefaultOn = ({ children }: Children) => (
  <Density density={DEFAULT}>{children}</Density>
);

/** Compact density on devices with a mouse. Touch screens keep the surrounding density. */
export const DesktopCompactOn = ({ children }: Children) =>
  Device.touch ? children : <CompactOn>{children}</CompactOn>;

export const withDesktopCompactOn = () => surrounder('withDesktopCompactOn', DesktopCompactOn);

interface ScopeToggleProps extends Children {
  scope: DensityScope;
  isToggleOn?: boolean;
}

/** Turns a density scope, such as smaller icon buttons, on or off. Only works in compact density. */
export function CompactScopeToggle({ scope, isToggleOn = true, children }: ScopeToggleProps) {
  if (!scope) throw new Error('[CompactScope] Scope is required.');
  const surrounding = useContext(DensityContext);
  const isInCompact = isCompact(surrounding);
  const scopes = surrounding?.scopeArray;
  const density = useMemo(
    () => (isInCompact ? buildDensity(DENSITY_TYPE.COMPACT, scope, scopes, isToggleOn) : undefined),
    [isInCompact, scope, scopes, isToggleOn],
  );
  return density ? <Density density={density}>{children}</Density> : children;
}

/** Creates a pair of components that turn a density scope, such as smaller icon buttons, on and off. */
export function createCompactScopeToggles({
  displayName,
  scope,
}: {
  displayName: string;
  scope: DensityScope;
}) {
  if (!Object.hasOwn(DENSITY_SCOPES.COMPACT, scope)) {
    throw new Error(`Scope is not supported ${scope}`);
  }
  const make = (isToggleOn: boolean) => {
    const Toggle = ({ children }: Children) => (
      <CompactScopeToggle scope={scope} isToggleOn={isToggleOn}>
        {children}
      </CompactScopeToggle>
    );
    Toggle.displayName = `${displayName}${isToggleOn ? 'On' : 'Off'}`;
    return Toggle;
  };
  return [make(true), make(false)] as const;
}

export const [CompactRadioButtonsOn, CompactRadioButtonsOff] = createCompactScopeToggles({
  displayName: 'CompactRadioButtons',
  scope: DENSITY_SCOPES.COMPACT.RADIO_BUTTON,
});
export const [CompactIconButtonsOn, CompactIconButtonsOff] = createCompactScopeToggles({
  displayName: 'CompactIconButtons',
  scope: DENSITY_SCOPES.COMPACT.ICON_BUTTON,
});
export const [CompactFontIconButtonsOn] = createCompactScopeToggles({
  displayName: 'CompactFontIconButtons',
  scope: DENSITY_SCOPES.COMPACT.ICON_BUTTON_FONT_SIZE,
});
