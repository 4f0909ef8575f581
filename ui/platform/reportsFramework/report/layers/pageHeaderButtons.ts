import type { ComponentType } from 'react';
import type {
  ScreenControlRecord,
  ScreenMetadata,
} from '../../../services/screenMetadata/ScreenMetadata';
import type { ReportContext } from '../../api/ReportContext';

/** What a host's button beside a report gets. */
export interface PageHeaderButtonProps {
  reportContext: ReportContext;
  externalContextData?: unknown;
  metadata?: ScreenControlRecord;
  hasSelectedRows?: boolean;
  isSecondaryButton?: boolean;
  trackingId?: string;
}

/** A button that a host wants beside its report. */
export interface PageHeaderButton {
  /** Also names its control in the metadata of the screen, unless `metaId` does. */
  id: string;
  metaId?: string;
  component: ComponentType<PageHeaderButtonProps>;
  /** It needs no metadata to be there. */
  isStatic: boolean;
  isIcon: boolean;
  /** It stands in the menu at the end. */
  isCollapsed?: boolean;
  /** Those of a group stand together in the menu, under its title. */
  group?: { id: string; title?: string };
  trackingId?: string;
  /** Set here. */
  metadata?: ScreenControlRecord;
}

export interface PageHeaderButtonLists {
  buttons: PageHeaderButton[];
  iconButtons: PageHeaderButton[];
  collapsedButtons: PageHeaderButton[];
}

interface ButtonsSource {
  buttons?: readonly PageHeaderButton[];
  screenData?: ScreenMetadata;
}

/** The host's buttons that can be seen, by their place. */
export function buildPageHeaderButtons({
  buttons = [],
  screenData,
}: ButtonsSource): PageHeaderButtonLists {
  checkButtons(buttons);
  const shown = buttons.flatMap((button) => {
    if (button.isStatic) return button;
    if (!screenData) {
      throw new Error(
        'Required parameter is missed: screenData. It is required to check visibility of non static buttons',
      );
    }
    const control = screenData.get(button.metaId ?? button.id);
    return control.isVisible() ? { ...button, metadata: control.item } : [];
  });
  return {
    buttons: shown.filter(({ isIcon, isCollapsed }) => !isIcon && !isCollapsed),
    iconButtons: shown.filter(({ isIcon, isCollapsed }) => isIcon && !isCollapsed),
    collapsedButtons: shown.filter(({ isCollapsed }) => isCollapsed),
  };
}

function checkButtons(buttons: readonly Partial<PageHeaderButton>[]) {
  const known = new Set<string>();
  for (const { id, component, isStatic, isIcon } of buttons) {
    if (!id) throw new Error('Required parameter "id" is missed');
    if (known.has(id)) throw new Error('Required parameter "id" duplicated');
    known.add(id);
    const missing = Object.entries({
      component: !component,
      isStatic: typeof isStatic !== 'boolean',
      isIcon: typeof isIcon !== 'boolean',
    }).find(([, isMissing]) => isMissing);
    if (missing) throw new Error(`Required parameter "${missing[0]}" is missed`);
  }
}

const MAX_BUTTONS = 3;

/** Beside an embedded report there is room for three. The others lead the menu. */
export function limitButtons({
  buttons,
  collapsedButtons,
  iconButtons,
}: PageHeaderButtonLists): PageHeaderButtonLists {
  const rest = Math.max(0, buttons.length - MAX_BUTTONS);
  return {
    buttons: buttons.slice(rest),
    iconButtons,
    collapsedButtons: [...buttons.slice(0, rest), ...collapsedButtons],
  };
}
