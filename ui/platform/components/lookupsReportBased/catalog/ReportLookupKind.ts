import { localize } from '@tovu/i18n';
import { localizeCount } from '../../../core/text/countText';
import { POPUP_WIDTH } from '../../popups/PopupWrapper';
import {
  type LoadedSuggestions,
  ReportLookupDataProvider,
} from '../common/ReportLookupDataProvider';
import { REPORT_LOOKUP_CONSTANTS } from '../common/reportLookupConstants';
import type { ReportLookupSettings } from '../common/useLookupSettings';

/** The keys of a lookup's texts. */
export interface LookupTexts {
  /** The text key for the title of the lookup's popup. */
  title: string;
  placeholder?: string;
  /** The key of the text that counts the selected records. Their number replaces "{0}" in the text. */
  items?: string;
  browse?: string;
}

/** How a value of a lookup's `filter` prop is sent to the report: the name there, and a conversion. */
export type FilterRule = readonly [parameter: string, convert?: (value: unknown) => unknown];

/** Describes the lookup for one kind of record. */
export interface ReportLookupKind {
  report: string;
  subId?: string;
  /** The fields of a record that hold its key and its name. By default, "value" and "name". */
  fields?: readonly [value: string, name: string];
  /** Whether the records' keys are texts such as "007", not numbers. */
  hasTextKeys?: boolean;
  isWidest?: boolean;
  /** The texts of the lookup for one record. `multi` has the texts of the lookup for several. */
  single?: LookupTexts;
  multi?: LookupTexts;
  /**
   * Which values of the lookup's `filter` prop are sent to the service. Those with null are sent only to
   * search for suggestions, not to load the report in the lookup's popup.
   */
  filter?: Readonly<Record<string, FilterRule | null>>;
  suggest?: (q: string, filter: Record<string, unknown>) => Promise<LoadedSuggestions>;
}

export function createDataProvider({ report, subId, filter = {}, suggest }: ReportLookupKind) {
  return new ReportLookupDataProvider({
    report,
    reportSubId: subId,
    filterParam: {
      names: Object.keys(filter),
      onMapToReport({ name, value }) {
        const [parameter, convert] = filter[name] ?? [];
        return parameter ? { name: parameter, value: convert ? convert(value) : value } : null;
      },
    },
    loadSuggestions: suggest && (({ inputValue, filter: own }) => suggest(inputValue, own)),
  });
}

/** Creates a lookup's settings, with getters for texts, which are thus translated when rendered. */
export function createLookupSettings(
  kind: ReportLookupKind,
  texts: LookupTexts | undefined,
  dataProvider = createDataProvider(kind),
): ReportLookupSettings {
  const [valuePropertyName, namePropertyName] = kind.fields ?? [];
  const read = (key: string | undefined) => key && localize(key);
  return {
    dataProvider,
    valuePropertyName,
    namePropertyName,
    popupWidth: kind.isWidest ? POPUP_WIDTH.XXWIDE : undefined,
    reportRowSelectionSettings: kind.hasTextKeys
      ? { rowKeyType: REPORT_LOOKUP_CONSTANTS.ROW_KEY_TYPE.STRING }
      : undefined,
    get popupTitle() {
      return read(texts?.title);
    },
    get placeholder() {
      return read(texts?.placeholder);
    },
    get itemsPlaceholder() {
      return texts?.items && localizeCount(texts.items);
    },
    get browseLabel() {
      return read(texts?.browse);
    },
  };
}
