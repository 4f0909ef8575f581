import { localize } from '@tovu/i18n';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { loadTodo, type TodoList } from '../../data/todo';
import { CardPage } from '../../parts/CardPage';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import { TodoRows } from './TodoRows';
import './texts';

const ILLUSTRATIONS = {
  todoList: 'to-do',
  mailbox: 'envelope',
  palloAlerts: 'bell',
} as const;

/** One of the lists of what waits for the person. */
export const TodoPage = ({ list }: { list: TodoList }) => (
  <CardPage
    title={localize(`site.todo.${list}.title`)}
    subtitle={localize(`site.todo.${list}.subtitle`)}
  >
    <Loaded load={() => loadTodo(list)} skeleton={<Skeleton rows={2} />}>
      {({ items }, save) => (
        <TodoRows
          list={list}
          items={items}
          save={save}
          // What is wrong with one's hours has to be put right.
          canFinishAll={list !== 'palloAlerts'}
          empty={
            <EmptyNotice illustration={ILLUSTRATIONS[list]}>
              {localize(`site.todo.${list}.nothing`)}
            </EmptyNotice>
          }
        />
      )}
    </Loaded>
  </CardPage>
);
