import { ask, Event, emitter } from '@tovu/runtime';
import type { ComponentType } from 'react';
import type {
  QuickAction,
  QuickLinksAccount,
} from '../../../services/quickLinks/QuickLinksConverter';
import type { InlineMessageItem } from '../../messages/messageKinds';
import { STATIC_QUICK_ACTIONS } from './staticQuickActions';

export interface QuickActionPopupProps {
  account: QuickLinksAccount;
  onActionCompleted: () => void;
  onClose: () => void;
}

/** How the client carries out an action on an employee. Separately deployed parts add further actions. */
export interface EmployeeActionDefinition {
  type: 'QUICK_ACTION';
  label: string;
  onAction?(account: QuickLinksAccount): unknown;
  /** The content of the action's popup, used if there is no `onAction`. */
  popupComponent?: ComponentType<QuickActionPopupProps>;
}

/** How the client starts an analysis of an employee, such as of fatigue. */
export interface OrvantisActionDefinition {
  type: 'ORVANTIS';
  label: string;
  onAction(employee: { empId: string | number }): unknown;
  /** Returns a message for the user to read before analysing an employee, for example for fatigue. */
  applyMessageBuilder?(action: OrvantisAction): InlineMessageItem | null | undefined;
}

type QuickActionDefinition = EmployeeActionDefinition | OrvantisActionDefinition;
type Definitions<Definition> = Partial<Record<string, Definition>>;

/** An action from the service with its definition. `type` is the action's name, not "QUICK_ACTION". */
type Merged<Definition> = QuickAction & Omit<Definition, 'type'>;
export type EmployeeAction = Merged<EmployeeActionDefinition>;
export type OrvantisAction = Merged<OrvantisActionDefinition>;

export const QUICK_ACTION_CATALOGUE: readonly {
  name: string;
  type: QuickActionDefinition['type'];
}[] = [
  { name: 'communicate', type: 'QUICK_ACTION' },
  { name: 'login-as-employee', type: 'QUICK_ACTION' },
  { name: 'request-time-off', type: 'QUICK_ACTION' },
  { name: 'fatigue-analysis', type: 'ORVANTIS' },
];

/**
 * Loads the definitions of all actions of one type, by name. An action that can't be loaded is left out. If
 * `offered` is given, only the definitions of its actions are loaded.
 */
export async function loadQuickActionDefinitions<Type extends QuickActionDefinition['type']>(
  type: Type,
  offered?: readonly QuickAction[],
) {
  const names = QUICK_ACTION_CATALOGUE.filter((entry) => entry.type === type)
    .map(({ name }) => name)
    .filter((name) => !offered || offered.some((action) => action.type === name));
  const definitions = await Promise.all(names.map(loadDefinition));
  return Object.fromEntries(
    names.map((name, index) => [name, definitions[index]]).filter(([, definition]) => definition),
  ) as Definitions<Extract<QuickActionDefinition, { type: Type }>>;
}

async function loadDefinition(name: string) {
  const builtIn = STATIC_QUICK_ACTIONS[name];
  if (builtIn) return builtIn();
  // Returns `undefined` if there is no listener, since `ask` would never resolve.
  if (!emitter.isHeard(Event.LoadExtQuickLinkAction)) return undefined;
  try {
    const module = await ask<{ default?: QuickActionDefinition }>(
      Event.LoadExtQuickLinkAction,
      name,
    );
    return module.default;
  } catch (error) {
    console.error(error);
    return undefined;
  }
}

/** The actions that the client can carry out, in the service's order. */
export const mergeActionDefinitions = <Definition extends object>(
  actions: readonly QuickAction[],
  definitions: Definitions<Definition>,
): Merged<Definition>[] =>
  actions.flatMap((action) => {
    const definition = definitions[action.type];
    return definition ? { ...action, ...definition, type: action.type } : [];
  });

export const buildActionMessages = (
  actions: readonly OrvantisAction[],
  definitions: Definitions<OrvantisActionDefinition>,
) => actions.flatMap((action) => definitions[action.type]?.applyMessageBuilder?.(action) || []);
