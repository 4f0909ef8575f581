import type { ComponentType } from 'react';
import type {
  ScreenControlRecord,
  ScreenMetadata,
} from '../../../services/screenMetadata/ScreenMetadata';
import type { ReportContext } from '../../api/ReportContext';

/** The props of a button that a page adds above its report. */
export interface PageHeaderButtonProps {
  reportContext: ReportContext;
  externalContextData?: unknown;
  metadata?: ScreenControlRecord;
  hasSelectedRows?: boolean;
  isSecondaryButton?: boolean;
  trackingId?: string;
}

/** A button that a page adds above its report. */
export interface PageHeaderButton {
  /** Also the id of the button's control in the metadata of the screen, unless `metaId` is set. */
  id: string;
  metaId?: string;
  component: ComponentType<PageHeaderButtonProps>;
  /** Whether the button is visible without a control in the screen's metadata. */
  isStatic: boolean;
  isIcon: boolean;
  /** Whether the button stands in the menu after the other buttons. */
  isCollapsed?: boolean;
  /** The buttons of a group stand together in the menu, under the group's title. */
  group?: { id: string; title?: string };
  trackingId?: string;
  /** The button's control in the screen's metadata, as `buildPageHeaderButtons` has found it. */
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

/** The visible buttons that a page adds to its report: above the report, as icons, or in the menu. */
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

/** An embedded report has room for three buttons. All others move to the beginning of the menu. */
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
