import { createContext, type ReactNode, useContext } from 'react';
import { type AnyComponent, wrapper } from '../../core/react/wrapper';
import { Device } from '../../core/shell/Device';

const TouchScreenContext = createContext(false);

/** Enlarges the buttons among its children on devices with a touch screen. */
export const TouchScreenView = ({ children }: { children?: ReactNode }) => (
  <TouchScreenContext value={Device.touch}>{children}</TouchScreenContext>
);

export const TouchScreenViewOff = ({ children }: { children?: ReactNode }) => (
  <TouchScreenContext value={false}>{children}</TouchScreenContext>
);

/** Creates a wrapper that overrides a component's props while it is in a `TouchScreenView`. */
export function TouchableComponent(fixedProps: Record<string, unknown>) {
  const useFixedProps = (): object => (useContext(TouchScreenContext) ? fixedProps : {});
  const wrap = wrapper('TouchableComponent', useFixedProps);
  return <C extends AnyComponent>(component: C) => wrap(component);
}
