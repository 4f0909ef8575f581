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

/** How long a report waits for other teams' code that renders cells, in ms. Late code still applies. */
const LONGEST_WAIT = 1000;

const plain = new CellConverter();
const empty = new EmptyConverter();

interface CellTypes {
  externalTypesDefinitions?: readonly ExternalConverterDefinition[];
  /** The types of the cells on the report's current page, such as "link". */
  cellConverterTypesUsed?: readonly string[];
}

/** Creates the converters for the cells of one report. Converters are created or loaded only once. */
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

  /**
   * Returns the function that finds the converter for a cell: a new function if the page has new types of
   * cells, or a promise while their code loads.
   */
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

  /** Whether the code that renders this type of cells has loaded, or is known to be missing. */
  private isSettled(type: string) {
    if (this.loading.has(type)) return false;
    if (type === CONV_TYPE.AGGREGATED_CONTROL_COLUMNS) return true;
    return this.converters.has(type) || Boolean(this.factory && CONV_TYPE_NOT_LOADED.has(type));
  }

  private renewFactory() {
    const factory: ConvertersFactory = (value) => {
      if (typeof value !== 'object' || !value) return plain;
      // `menus` renders the menu of a report's row, whose actions are cells of other types.
      if (value.type === CONV_TYPE.AGGREGATED_CONTROL_COLUMNS) return menus;
      return this.converters.get(value.type) ?? empty;
    };
    const menus = new AggregatedControlColumnsConverter(factory);
    this.factory = factory;
    return factory;
  }

  /** Adds converters of the page, which render cells of a type. The last converter for a type applies. */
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
        // Removes the failed converter, so that the next run tries to load it again.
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
