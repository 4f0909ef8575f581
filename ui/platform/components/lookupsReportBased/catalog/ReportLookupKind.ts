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
  /** Of the popup. */
  title: string;
  placeholder?: string;
  /** How many are chosen: "{0}" stands for the number. */
  items?: string;
  browse?: string;
}

/** How the report hears of an entry in the owner's filter: under which name, and what is made of it. */
export type FilterRule = readonly [parameter: string, convert?: (value: unknown) => unknown];

/** What tells the lookup for one kind of record from the others. */
export interface ReportLookupKind {
  report: string;
  subId?: string;
  /** The fields of a record that hold its key and its name; "value" and "name" where there are none. */
  fields?: readonly [value: string, name: string];
  /** Keys are texts such as "007". */
  hasTextKeys?: boolean;
  isWidest?: boolean;
  /** Where one record is looked for, and where several are. */
  single?: LookupTexts;
  multi?: LookupTexts;
  /** The entries of the owner's filter that count. With null, only suggestions follow them. */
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

/** Texts are looked up when the lookup is drawn. */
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
