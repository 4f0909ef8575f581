import { localize } from '@tovu/i18n';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { loadTodo, type TodoList } from '../../data/todo';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { PageHead } from '../../parts/PageHead';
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
  <div className="site-narrow">
    <PageHead
      title={localize(`site.todo.${list}.title`)}
      subtitle={localize(`site.todo.${list}.subtitle`)}
    />
    <Card>
      <Loaded load={() => loadTodo(list)} skeleton={<Skeleton rows={2} />}>
        {({ items }, save) => (
          <TodoRows
            {...{ list, items, save }}
            empty={
              <EmptyNotice illustration={ILLUSTRATIONS[list]}>
                {localize(`site.todo.${list}.nothing`)}
              </EmptyNotice>
            }
          />
        )}
      </Loaded>
    </Card>
  </div>
);
