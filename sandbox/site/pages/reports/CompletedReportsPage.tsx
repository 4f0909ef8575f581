/*
 * Lists the reports from loadCompletedReports in a table, or shows a notice if there are none. The
 * same columns go to the table and to its skeleton, so both have the same headings while the page
 * loads and afterwards. The cells turn the fields of each record into formatted times and links.
 */
import { localize } from '@tovu/i18n';
import { ExternalLink } from '../../../../ui/platform/components/links/ExternalLink';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { Table } from '../../../../ui/platform/components/table/Table';
import type { TableColumn } from '../../../../ui/platform/components/table/TableColumn';
import { formatDate } from '../../../../ui/platform/core/dates/dateFormatUtils';
import { type CompletedReport, loadCompletedReports } from '../../data/completedReports';
import { Card } from '../../parts/Card';
import { formatStamp } from '../../parts/formats';
import { Loaded } from '../../parts/Loaded';
import { LoadingTable } from '../../parts/LoadingTable';
import './CompletedReportsPage.css';
import './texts';

/** Reports that were created in the background. */
export function CompletedReportsPage() {
  const columns = getColumns();
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.completedReports.title')} />
      <PageLayout.Content>
        <Loaded load={loadCompletedReports} skeleton={<LoadingTable columns={columns} rows={5} />}>
          {({ reports }) =>
            reports.length ? (
              <Table columns={columns} data={reports} rowKey="id" />
            ) : (
              <Card>
                <EmptyNotice
                  illustration="empty"
                  title={localize('site.completedReports.nothingYet')}
                >
                  {localize('site.completedReports.nothing')}
                </EmptyNotice>
              </Card>
            )
          }
        </Loaded>
      </PageLayout.Content>
    </PageLayout>
  );
}

/**
 * A function rather than a constant, so localize runs when the page renders and not while the
 * module loads.
 */
const getColumns = (): TableColumn<CompletedReport>[] => [
  { name: 'title', label: localize('site.completedReports.report') },
  {
    name: 'completed_at',
    label: localize('site.completedReports.readySince'),
    isTransformOnMobile: true,
    cellRender: ({ data }) => formatStamp(data.completed_at),
  },
  {
    name: 'available_until',
    label: localize('site.completedReports.availableUntil'),
    isTransformOnMobile: true,
    // A report without this date skips formatDate, and its cell stays empty.
    cellRender: ({ data }) => data.available_until && formatDate(data.available_until),
  },
  {
    name: 'files',
    label: localize('site.completedReports.files'),
    isTransformOnMobile: true,
    // Each entry is destructured, so a null in the list would throw here. Such entries must be
    // gone before the data reaches the table. The label is the React key, so it has to be unique
    // within a report. It repeats between rows, though, which is why the accessible name starts
    // with the title, as in 'Hours, PDF'.
    cellRender: ({ data: { title, files } }) =>
      files ? (
        <span className="site-completed-files">
          {files.map(({ label, download }) => (
            <ExternalLink
              key={label}
              link={download}
              label={label}
              ariaLabel={`${title}, ${label}`}
            />
          ))}
        </span>
      ) : (
        localize('site.completedReports.noFiles')
      ),
  },
];
