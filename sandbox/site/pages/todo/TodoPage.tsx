import { localize } from '@tovu/i18n';
import { loadTodo, type TodoList } from '../../data/todo';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { PageHead } from '../../parts/PageHead';
import { Skeleton } from '../../parts/Skeleton';
import { TodoRows } from './TodoRows';
import './texts';

/** One of the lists of what waits for the person. */
export const TodoPage = ({ list }: { list: TodoList }) => (
  <div className="site-narrow">
    <PageHead
      title={localize(`site.todo.${list}.title`)}
      subtitle={localize(`site.todo.${list}.subtitle`)}
    />
    <Card>
      <Loaded load={() => loadTodo(list)} skeleton={<Skeleton rows={2} />}>
        {({ items }) => <TodoRows {...{ list, items }} />}
      </Loaded>
    </Card>
  </div>
);
