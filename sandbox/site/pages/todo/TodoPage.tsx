import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { NavigationModel } from '../../../../ui/platform/core/navigation/NavigationModel';
import { loadTodo, type TodoList } from '../../data/todo';
import { CardPage } from '../../parts/CardPage';
import { Loaded } from '../../parts/Loaded';
import { openSitePage } from '../../parts/SitePageLink';
import { Skeleton } from '../../parts/Skeleton';
import { TodoRows } from './TodoRows';
import './texts';

const ILLUSTRATIONS = {
  todoList: 'to-do',
  mailbox: 'envelope',
  palloAlerts: 'bell',
} as const;

/**
 * Serves both as the key for the access check and as the address that the button opens, so the
 * check always concerns the page that is opened.
 */
const PEOPLE = 'team/people';
/** To write messages, users select employees in this list, so they need access to it. */
const canChoosePeople = () => NavigationModel.getNavItems(PEOPLE).length > 0;

/**
 * The query asks the people page for writing, so choosing the recipients happens there and not in
 * the mailbox.
 */
const WriteButton = () => (
  <StyledButton
    primary
    label={localize('site.todo.mailbox.write')}
    onClick={() => openSitePage(`${PEOPLE}?write=1`)}
  />
);

/** One of the lists of tasks and messages that wait for the user. */
export const TodoPage = ({ list }: { list: TodoList }) => (
  <CardPage
    title={localize(`site.todo.${list}.title`)}
    subtitle={localize(`site.todo.${list}.subtitle`)}
    buttons={list === 'mailbox' && canChoosePeople() ? [<WriteButton key="write" />] : undefined}
  >
    <Loaded load={() => loadTodo(list)} skeleton={<Skeleton rows={2} />}>
      {({ items }, save) => (
        <TodoRows
          list={list}
          items={items}
          save={save}
          canFinishAll
          empty={
            <EmptyNotice
              illustration={ILLUSTRATIONS[list]}
              title={localize(`site.todo.${list}.nothing`)}
            />
          }
        />
      )}
    </Loaded>
  </CardPage>
);
