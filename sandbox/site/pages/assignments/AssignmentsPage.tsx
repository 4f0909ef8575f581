/*
 * Shows the assignments as a table, or a notice when there are none. The columns are built before
 * the data arrives, because the loading skeleton uses them as well as the table. Adding and
 * opening both lead to the same form page: the button opens it bare, while the link in the first
 * column adds the assignment's id.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { getContentLink } from '../../../../ui/platform/components/files/UploadedFile';
import { ExternalLink } from '../../../../ui/platform/components/links/ExternalLink';
import { Link } from '../../../../ui/platform/components/links/Link';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { Table } from '../../../../ui/platform/components/table/Table';
import type { TableColumn } from '../../../../ui/platform/components/table/TableColumn';
import { formatDate } from '../../../../ui/platform/core/dates/dateFormatUtils';
import { type Assignment, loadAssignments } from '../../data/assignments';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { LoadingTable } from '../../parts/LoadingTable';
import { openSitePage } from '../../parts/SitePageLink';
import './texts';

const FORM = 'team/assignments/assignment';
/** How many employees of an assignment are listed by name. */
const NAMED = 5;

/** Lists who works on what, and from which day on. */
export function AssignmentsPage() {
  // Built during render rather than once for the module, so the labels are looked up each time the
  // page renders.
  const columns = getColumns();
  // Shown in both the header and the footer. The elements sit in an array, so React needs the key.
  const buttons = [
    <StyledButton
      key="add"
      primary
      label={localize('site.assignments.add')}
      onClick={() => openSitePage(FORM)}
    />,
  ];
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.assignments.title')}>
        <PageLayout.Header.HeaderActions buttons={buttons} />
      </PageLayout.Header>
      <PageLayout.Content>
        <Loaded load={loadAssignments} skeleton={<LoadingTable columns={columns} rows={5} />}>
          {({ assignments }) =>
            assignments.length ? (
              <Table columns={columns} data={assignments} rowKey="id" />
            ) : (
              <Card>
                <EmptyNotice illustration="empty" title={localize('site.assignments.nothing')} />
              </Card>
            )
          }
        </Loaded>
      </PageLayout.Content>
      <PageLayout.Footer>
        <PageLayout.Footer.FooterActions buttons={buttons} />
      </PageLayout.Footer>
    </PageLayout>
  );
}

const getColumns = (): TableColumn<Assignment>[] => [
  {
    name: 'people',
    label: localize('site.assignments.people'),
    // The id is encoded so that characters such as & or # in it can't cut the query short.
    cellRender: ({ data }) => (
      <Link to={`${FORM}?id=${encodeURIComponent(data.id)}`}>{namePeople(data)}</Link>
    ),
  },
  {
    name: 'cost_center',
    label: localize('site.assignments.costCenter'),
    isTransformOnMobile: true,
    cellRender: ({ data }) => data.cost_center.display_name,
  },
  {
    name: 'from',
    label: localize('site.assignments.from'),
    isTransformOnMobile: true,
    cellRender: ({ data }) => formatDate(data.from),
  },
  {
    name: 'work_order',
    label: localize('site.assignments.workOrder'),
    isTransformOnMobile: true,
    // Without a work order, the expression yields the empty value itself, so no link is built from
    // missing data.
    cellRender: ({ data: { work_order } }) =>
      work_order && (
        <ExternalLink link={getContentLink(work_order)} label={work_order.display_name} />
      ),
  },
];

/**
 * Takes the total from people_count, not from the length of the list. For 8 people, it joins five
 * names and reports 3 more; for exactly 5, the names stand alone.
 */
function namePeople({ people, people_count }: Assignment) {
  // An empty list stands for everyone and shows just the count. Falling through would put "and 12
  // more" after no names.
  if (!people.length) return localize('site.assignments.all', { count: people_count });
  const names = people.slice(0, NAMED).map(({ display_name }) => display_name);
  // Counts from the names really taken, which can be fewer than NAMED: 2 listed names of 6 people
  // leave 4 others.
  const others = people_count - names.length;
  return others > 0
    ? localize('site.assignments.others', { names: names.join(', '), count: others })
    : names.join(', ');
}
