import { ask, Event } from '@tovu/runtime';
import type {
  CellConverterContract,
  CellConverterDefinition,
} from '../../components/lookupsReportBased/common/reportContract';
import { unique } from '../../core/collections/listUtils';
import { CellConverter } from './CellConverter';
import type { ConvertersFactory, ExternalConverterDefinition } from './ConvertersFactory';
import { CONV_TYPE, CONV_TYPE_CUSTOM, CONV_TYPE_NOT_LOADED } from './cellTypes';
import { ForeignConverter } from './ForeignConverter';
import { LinkConverter } from './links/LinkConverter';
import { LinkListConverter } from './links/LinkListConverter';
import { CheckboxConverter, EmptyConverter } from './plainConverters';
import { AggregatedControlColumnsConverter } from './rowMenu/AggregatedControlColumnsConverter';

/** How long the cells of all modules wait for a slow one, in ms. Its own follow when it is there. */
const LONGEST_WAIT = 1000;

const plain = new CellConverter();
const empty = new EmptyConverter();

interface CellTypes {
  externalTypesDefinitions?: readonly ExternalConverterDefinition[];
  /** Those on the page. */
  cellConverterTypesUsed?: readonly string[];
}

/** Makes who draws the cells of one report. What has been made or loaded once stays. */
export class convertersFactoryBuilder {
  private readonly converters = new Map<unknown, CellConverterContract>();
  private readonly loading = new Map<string, Promise<void>>();
  private readonly definitions = new Map<string, CellConverterDefinition>();
  private factory?: ConvertersFactory;

  constructor() {
    const links = new LinkConverter();
    this.converters.set(CONV_TYPE.LINK, links);
    this.converters.set(CONV_TYPE.LINK_LIST, new LinkListConverter(links));
    this.converters.set(CONV_TYPE.CHECKBOX, new CheckboxConverter());
  }

  /** A new factory, or a promise of it, where the page has types that the last one lacks. */
  get({
    externalTypesDefinitions = [],
    cellConverterTypesUsed = [],
  }: CellTypes = {}): ConvertersFactory | Promise<ConvertersFactory> {
    const types = unique(cellConverterTypesUsed).filter((type) => !this.isSettled(type));
    if (this.factory && !types.length) return this.factory;

    this.define(externalTypesDefinitions);
    const loads = types.flatMap((type) => this.load(type) ?? []);
    if (!loads.length) return this.renewFactory();
    const isLate = new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT));
    return Promise.race([Promise.all(loads), isLate]).then(() => this.renewFactory());
  }

  /** One that nobody brings is told of once. */
  private isSettled(type: string) {
    if (this.loading.has(type)) return false;
    if (type === CONV_TYPE.AGGREGATED_CONTROL_COLUMNS) return true;
    return this.converters.has(type) || Boolean(this.factory && CONV_TYPE_NOT_LOADED.has(type));
  }

  private renewFactory() {
    const factory: ConvertersFactory = (value) => {
      if (typeof value !== 'object' || !value) return plain;
      // The menus of rows show what the converters make, so they are drawn anew with each factory.
      if (value.type === CONV_TYPE.AGGREGATED_CONTROL_COLUMNS) return menus;
      return this.converters.get(value.type) ?? empty;
    };
    const menus = new AggregatedControlColumnsConverter(factory);
    this.factory = factory;
    return factory;
  }

  /** The last definition of a type counts. */
  private define(definitions: readonly ExternalConverterDefinition[]) {
    const newest = new Map(definitions.map((one) => [one.type, one.registerCallback]));
    for (const [type, registerCallback] of newest) {
      if (this.definitions.get(type) === registerCallback) continue;
      this.definitions.set(type, registerCallback);
      if (!CONV_TYPE_CUSTOM.has(type)) {
        console.error(
          `External converter type "${type}" doesn't exist. Did you forget to add it to the CONV_TYPE_CUSTOM?`,
        );
        continue;
      }
      try {
        const converter = new (registerCallback(CellConverter))();
        this.converters.set(type, new ForeignConverter(type, converter));
      } catch (error) {
        console.error(`The converter of "${type}" could not be made.`, error);
      }
    }
  }

  private load(type: string) {
    if (this.converters.has(type) && !this.loading.has(type)) return undefined;
    if (CONV_TYPE_NOT_LOADED.has(type)) {
      console.error(`[reportsFramework] Next converter type is not implemented: "${type}"`);
      return undefined;
    }
    const known = this.loading.get(type);
    if (known) return known;
    const converter = new ForeignConverter(type);
    this.converters.set(type, converter);
    const loading = loadConverter(type).then(
      (loaded) => converter.arrive(loaded),
      (error) => {
        // The next run tries again.
        this.converters.delete(type);
        console.error(`Converter not found: ${type}`, error);
      },
    );
    const settled = loading.finally(() => this.loading.delete(type));
    this.loading.set(type, settled);
    return settled;
  }
}

async function loadConverter(type: string): Promise<CellConverterContract> {
  const module = await ask<{ default?: CellConverterDefinition } | undefined>(
    Event.LoadExtReportConverter,
    type,
  );
  if (!module) throw new Error('No module has it.');
  if (typeof module.default !== 'function') {
    throw new Error(`Unexpected default export for cell converter ${type}`);
  }
  return new (module.default(CellConverter))();
}
