import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import {
  IconButton,
  type IconButtonProps,
} from '../../../../ui/platform/components/buttons/IconButton';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { Icon } from '../../../../ui/platform/components/icons/Icon';
import { useObservableValue } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { openedLetters } from '../../data/letters';
import { finishTodo, type TodoItem, type TodoItems, type TodoList } from '../../data/todo';
import { openSitePage } from '../../parts/SitePageLink';
import { usePassFocusOn } from '../../parts/usePassFocusOn';
import { useSaving } from '../../parts/useSaving';
import type { Save } from '../../parts/useStored';
import '../../parts/rows.css';
import './TodoRows.css';
import './texts';

interface TodoRowsProps {
  list: TodoList;
  items: TodoItem[];
  save: Save<TodoItems>;
  /** The maximum number of tasks and messages to show. */
  most?: number;
  /** Whether the user can also mark tasks as done that are dealt with on another page. */
  canFinishAll?: boolean;
  /** Shown when no tasks or messages are left. */
  empty: ReactNode;
}

export function TodoRows({
  list,
  items,
  save,
  most = items.length,
  canFinishAll = false,
  empty,
}: TodoRowsProps) {
  const [order] = useState(() => items.map(({ id }) => id));
  const [finished, setFinished] = useState<TodoItem[]>([]);
  const opened = useObservableValue(openedLetters);
  const open = items.filter(
    ({ id, letter_id }) =>
      !finished.some((item) => item.id === id) && !(letter_id && opened.includes(letter_id)),
  );
  const getPlace = ({ id }: TodoItem) => (order.includes(id) ? order.indexOf(id) : order.length);
  // Finished rows keep their place until the user leaves the page. Otherwise, the next row would move under the
  // pointer, and a double click would finish it, too.
  const rows = [...open.slice(0, most), ...finished].sort((a, b) => getPlace(a) - getPlace(b));
  if (!rows.length) return empty;
  return (
    <ul className="site-rows site-todo-rows">
      {rows.map((item) => (
        <Row
          key={item.id}
          list={list}
          item={item}
          save={save}
          canFinishAll={canFinishAll}
          isFinished={finished.includes(item)}
          onFinish={() => setFinished((others) => [...others, item])}
        />
      ))}
    </ul>
  );
}

interface RowProps extends Pick<TodoRowsProps, 'list' | 'save' | 'canFinishAll'> {
  item: TodoItem;
  isFinished: boolean;
  onFinish: () => void;
}

function Row({ list, item, save, canFinishAll, isFinished, onFinish }: RowProps) {
  const row = usePassFocusOn<HTMLLIElement>();
  const [isSaving, finish] = useSaving(async () => {
    const finishing = finishTodo(list, item.id);
    // Runs before `save` removes the item from the list, so that the row stays.
    finishing.then(onFinish).catch(() => {});
    await save(finishing);
  });
  const { icon, urgent, title, detail, action, ends_by_itself } = item;
  const done = localize('site.todo.done');
  const canFinish = !ends_by_itself && (!action || canFinishAll);
  return (
    <li ref={row} className={canFinish ? 'm-can-finish' : undefined} tabIndex={-1}>
      <Icon icon={icon} className={urgent ? 'm-urgent' : undefined} />
      <div className="site-rows__text">
        <strong>{title}</strong>
        <span>{detail}</span>
      </div>
      {isFinished && (
        <span className="site-todo-rows__finished" data-button-text={done}>
          <Icon icon="icon-tick" />
          {localize('site.todo.finished')}
        </span>
      )}
      {canFinish && !isFinished && (
        <FinishButton ariaLabel={`${done}: ${title}`} aria-busy={isSaving} onClick={finish} />
      )}
      {action && (
        <StyledButton
          label={action.label}
          ariaLabel={`${action.label}: ${title}`}
          onClick={() => openSitePage(action.url)}
        />
      )}
    </li>
  );
}

/** Passes the focus on to its row, and not to the next button, which a held Enter key would click as well. */
function FinishButton(props: Pick<IconButtonProps, 'ariaLabel' | 'aria-busy' | 'onClick'>) {
  const button = usePassFocusOn<HTMLButtonElement>(findRow);
  return (
    <IconButton {...props} iconName="icon-tick" buttonRef={button}>
      {localize('site.todo.done')}
    </IconButton>
  );
}

const findRow = (button: HTMLElement) => button.closest('li');
