/*
 * Provides the parts that frame a wizard's content: header, subtitles, footer, content and right
 * panel. They keep no state and wrap their children in elements with fixed class names. The header
 * also reads a key listener from `WizardKeysContext`, so a provider has to stand above it for the
 * step keys to work there.
 */
import { createContext, type ElementType, type KeyboardEvent, type ReactNode, use } from 'react';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { TouchScreenView } from '../touchScreen/TouchScreenView';

/** The listener for keys that move between the steps, which also work in the wizard's header. */
export const WizardKeysContext = createContext<((event: KeyboardEvent) => void) | undefined>(
  undefined,
);

interface SlotProps {
  children?: ReactNode;
}

interface WizardHeaderProps extends SlotProps {
  title?: ReactNode;
  titleComponent?: ElementType;
}

/**
 * Key events bubble, so the listener also receives keys pressed in the controls among `children`.
 * Without a provider the context gives `undefined`, and the header has no listener. Without a
 * title there is no heading element either.
 */
export const WizardHeader = ({
  title,
  titleComponent: Title = 'h3',
  children,
}: WizardHeaderProps) => (
  // biome-ignore lint/a11y/noStaticElementInteractions: handles the keys of the controls in it.
  <div className="c-wizard__header" onKeyDown={use(WizardKeysContext)}>
    {title && <Title className="c-wizard__header-label">{title}</Title>}
    {children}
  </div>
);

export const WizardSubtitle = ({ children }: SlotProps) => (
  <div className="c-wizard__subtitle">{children}</div>
);

export const WizardSmallSubtitle = ({ children }: SlotProps) => (
  <div className="c-wizard__small-subtitle">{children}</div>
);

export const WizardFooter = ({ children }: SlotProps) => (
  <TouchScreenView>
    <div className="c-wizard__footer">{children}</div>
  </TouchScreenView>
);

/**
 * Shared by all uses of `WizardContent`, as the accepted modifiers don't depend on props.
 */
const contentModifiers = new ModifiersValidator({
  'm-padding-left': true,
  'm-padding-right': true,
});

interface WizardContentProps extends SlotProps {
  /** Modifiers for space beside the wizard's content: "m-padding-left" and "m-padding-right". */
  modifiers?: ModifiersValue;
}

export const WizardContent = ({ modifiers, children }: WizardContentProps) => (
  <div className={joinClassNames('c-wizard__content', contentModifiers.getModifiers(modifiers))}>
    {children}
  </div>
);

export const WizardRightPanel = ({ children }: SlotProps) => (
  <div className="c-wizard__right-panel">
    <div className="c-wizard__right-panel-content">{children}</div>
  </div>
);
