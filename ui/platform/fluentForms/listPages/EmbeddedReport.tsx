/*
 * Shows a report together with a row of buttons that act on it. The report hands its context to
 * `setReportContext` and its selection to `onChangeSelectedRows`; both live in state here and are
 * passed to every button. Buttons appear only once there is a context, so an action can rely on
 * having one.
 */
import { type ComponentType, useState } from 'react';
import type {
  ReportBasedLookupEntryProps,
  ReportContext,
} from '../../components/lookupsReportBased/common/reportContract';
import { ReportBasedLookupEntry } from '../../components/lookupsReportBased/ReportBasedLookupEntry';
import type { ReportProps } from './ListPageButton';
import './EmbeddedReport.css';

type OfReport =
  | 'reportURI'
  | 'reportSubId'
  | 'reportDescription'
  | 'isReportDescriptionFixed'
  | 'externalDataCellConverters';

/**
 * `buttons` holds component types, so the array should be made outside rendering: a new type in
 * the same place makes React mount that button anew and lose its focus.
 */
interface EmbeddedReportProps extends Pick<ReportBasedLookupEntryProps, OfReport> {
  reportParameters?: ReportBasedLookupEntryProps['reportParams'];
  isAllowSelectAllPages?: boolean;
  /** The actions on its rows, as `ListPageActionHelper.buildButton` makes them; the main one first. */
  buttons?: readonly ComponentType<ReportProps>[];
}

/**
 * One shared array, so the default for `buttons` is the same object on each render.
 */
const NONE: readonly never[] = [];

/** A list with its actions: the `embeddedReport` of a form's report widgets. */
export function EmbeddedReport({
  reportParameters,
  isAllowSelectAllPages,
  buttons = NONE,
  reportURI,
  reportSubId,
  reportDescription,
  isReportDescriptionFixed,
  externalDataCellConverters,
}: EmbeddedReportProps) {
  // State instead of a ref, because the arrival of the context has to trigger the render that
  // shows the buttons.
  const [reportContext, setReportContext] = useState<ReportContext | null>(null);
  // Keeps only whether there is a selection: going from 2 to 3 rows leaves it `true`, so the
  // buttons get no new value.
  const [hasSelectedRows, setHasSelectedRows] = useState(false);
  return (
    <>
      <div className="c-embedded-report__actions">
        {reportContext &&
          buttons.map((Action, position) => (
            <Action
              key={position}
              {...{ reportContext, hasSelectedRows }}
              isSecondaryButton={position > 0}
            />
          ))}
      </div>
      <ReportBasedLookupEntry
        {...{ reportURI, reportSubId, reportDescription, isReportDescriptionFixed }}
        externalDataCellConverters={externalDataCellConverters}
        reportParams={reportParameters}
        isMultiSelect={buttons.length > 0}
        isSelectAllPagesAllowed={isAllowSelectAllPages}
        reportContextRef={setReportContext}
        onChangeSelectedRows={
          buttons.length ? (rows) => setHasSelectedRows(rows.length > 0) : undefined
        }
      />
    </>
  );
}
