/*
 * Turns lists of extension references into registries, each tied to the event with which client
 * code asks for that type of extension. A class passes its event, its references and a `matches`
 * rule to `ExtensionRegistry`; the rule compares a reference with the request's payload, by name,
 * type or id. Report converters and employee quick actions first go through a name check that
 * drops bad names. `setup` constructs these classes and then calls `configure` on them.
 */
import { Event } from '../events/Event';
import { isObject } from '../objects/objectUtils';
import { ExtensionRegistry } from './ExtensionRegistry';
import type { ExtensionRef } from './extensionRefs';

export type NamedRef = ExtensionRef & { name: string };
type TypedRef = ExtensionRef & { type: string };
export type WidgetRef = ExtensionRef & { id: string };

export interface ReportExtensions {
  converters?: NamedRef[];
  layouts?: TypedRef[];
  extraColumnSettingsForms?: TypedRef[];
}

const hasName = (ref: NamedRef, name: unknown) => ref.name === name;

/**
 * Logs and drops a badly named reference, so the others still register. The first part takes
 * letters only, and a later part follows a single hyphen: `pay-grade2` passes, while `PayGrade`,
 * `grade2` and `pay--grade` fail.
 */
function isNamedWell({ name }: NamedRef) {
  const isWell = /^[a-z]+(-[a-z0-9]+)*$/.test(name);
  if (!isWell) console.error(`Cannot register ${name}. Name must be in kebab-case`);
  return isWell;
}

export class ReportFrameworkSetup {
  private readonly registries;

  /**
   * `converters` needs its default, since `filter` runs on it here. The other two lists may reach
   * their registries as `undefined`.
   */
  constructor({ converters = [], layouts, extraColumnSettingsForms }: ReportExtensions) {
    const channel = 'Setup::ReportFramework';
    this.registries = [
      new ExtensionRegistry({
        event: Event.LoadExtReportConverter,
        refs: converters.filter(isNamedWell),
        matches: hasName,
        log: { channel, one: 'cell converter', all: 'converters have' },
      }),
      new ExtensionRegistry({
        event: Event.LoadExtReportLayout,
        refs: layouts,
        // A layout is requested with an object, such as `{ type: 'CARDS' }`. The payload is
        // unknown, so it must prove to be an object before `type` is read.
        matches: (ref, payload) => isObject(payload) && ref.type === payload.type,
        log: { channel, one: 'layout', all: 'layouts have' },
      }),
      new ExtensionRegistry({
        event: Event.LoadExtReportExtraColumnSettingsForm,
        refs: extraColumnSettingsForms,
        // Here the payload is the type itself, not an object around it.
        matches: (ref, type) => ref.type === type,
        log: {
          channel,
          one: 'extra column settings form',
          all: 'extra column settings forms have',
        },
      }),
    ];
  }

  configure() {
    for (const registry of this.registries) registry.configure();
  }
}

export class EmployeeQuickActionsSetup extends ExtensionRegistry<NamedRef> {
  constructor(actions: NamedRef[]) {
    super({
      event: Event.LoadExtQuickLinkAction,
      refs: actions.filter(isNamedWell),
      matches: hasName,
      log: {
        channel: 'Setup::EmployeeQuickActions',
        one: 'quick links action',
        all: 'actions have',
      },
    });
  }
}

export class DashboardSetup extends ExtensionRegistry<WidgetRef> {
  constructor(widgets?: WidgetRef[]) {
    super({
      event: Event.LoadExtDashboardWidget,
      refs: widgets,
      // A widget is requested by its id: `w1` finds it, but its name, `Hours`, doesn't.
      matches: (ref, id) => ref.id === id,
      log: { channel: 'Setup::Dashboard', one: 'widget', all: 'widgets have' },
    });
  }
}

export class HRActionsSetup extends ExtensionRegistry<NamedRef> {
  constructor(actions: NamedRef[]) {
    super({
      event: Event.LoadExtHRAction,
      refs: actions,
      matches: hasName,
      log: { channel: 'Setup::HRActions', one: 'HR action', all: 'actions have' },
    });
  }
}

export class PageLayoutsSetup extends ExtensionRegistry<NamedRef> {
  constructor(layouts: NamedRef[]) {
    super({
      event: Event.LoadExtPageLayouts,
      refs: layouts,
      matches: hasName,
      log: { channel: 'Setup::PageLayouts', one: 'Page Layouts', all: 'page layout have' },
    });
  }
}

export class MarketplaceProductsSetup extends ExtensionRegistry<NamedRef> {
  constructor(products: NamedRef[]) {
    super({ event: Event.LoadExtMarketplaceProduct, refs: products, matches: hasName });
  }
}
