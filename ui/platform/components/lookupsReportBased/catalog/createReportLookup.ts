import {
  MultiSelectReportLookup,
  MultiSelectReportLookupControl,
} from '../multiSelect/MultiSelectReportLookup';
import { WithMultiSelectLookupSettings } from '../multiSelect/WithMultiSelectLookupSettings';
import {
  SingleSelectReportLookup,
  SingleSelectReportLookupControl,
} from '../singleSelect/SingleSelectReportLookup';
import { withSingleSelectLookupSettings } from '../singleSelect/withSingleSelectLookupSettings';
import { createLookupSettings, type ReportLookupKind } from './ReportLookupKind';

/** Creates a lookup for one record of the given kind. */
export const createSingleLookup = (kind: ReportLookupKind) =>
  withSingleSelectLookupSettings(createLookupSettings(kind, kind.single))(SingleSelectReportLookup);

/** Creates a lookup for one record that is bound to a form. */
export const createSingleLookupControl = (kind: ReportLookupKind) =>
  withSingleSelectLookupSettings(createLookupSettings(kind, kind.single))(
    SingleSelectReportLookupControl,
  );

/** Creates a lookup for several records of the given kind. */
export const createMultiLookup = (kind: ReportLookupKind) =>
  WithMultiSelectLookupSettings(createLookupSettings(kind, kind.multi))(MultiSelectReportLookup);

/** Creates a lookup for several records that is bound to a form. */
export const createMultiLookupControl = (kind: ReportLookupKind) =>
  WithMultiSelectLookupSettings(createLookupSettings(kind, kind.multi))(
    MultiSelectReportLookupControl,
  );
