import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { NoData } from '../../../../ui/platform/components/display/NoData';
import { Icon } from '../../../../ui/platform/components/icons/Icon';
import { finishTodo, type TodoItem, type TodoList } from '../../data/todo';
import { openSitePage } from '../../parts/SitePageLink';
import '../../parts/rows.css';
import './TodoRows.css';
import './texts';

interface TodoRowsProps {
  list: TodoList;
  items: TodoItem[];
  /** How many to show at once. */
  most?: number;
}

export function TodoRows({ list, items, most = items.length }: TodoRowsProps) {
  const [finished, setFinished] = useState<number[]>([]);
  const open = items.filter(({ id }) => !finished.includes(id));
  const finish = async (id: number) => {
    await finishTodo(list, id);
    setFinished((ids) => [...ids, id]);
  };
  if (!open.length) return <NoData message={localize(`site.todo.${list}.nothing`)} hasNoBorder />;
  return (
    <ul className="site-rows site-todo-rows">
      {open.slice(0, most).map((item) => (
        <Row key={item.id} item={item} onFinish={() => finish(item.id)} />
      ))}
    </ul>
  );
}

function Row({ item, onFinish }: { item: TodoItem; onFinish: () => Promise<void> }) {
  const [isSaving, setIsSaving] = useState(false);
  const { icon, urgent, title, detail, action } = item;
  const finish = () => {
    setIsSaving(true);
    // The client tells why it failed; the task stays.
    onFinish().catch(() => setIsSaving(false));
  };
  return (
    <li>
      <Icon icon={icon} className={urgent ? 'm-urgent' : undefined} />
      <div className="site-rows__text">
        <strong>{title}</strong>
        <span>{detail}</span>
      </div>
      {action ? (
        <StyledButton
          label={action.label}
          ariaLabel={`${action.label}: ${title}`}
          onClick={() => openSitePage(action.url)}
        />
      ) : (
        <StyledButton
          label={localize('site.todo.done')}
          ariaLabel={`${localize('site.todo.done')}: ${title}`}
          disabled={isSaving}
          onClick={finish}
        />
      )}
    </li>
  );
}
