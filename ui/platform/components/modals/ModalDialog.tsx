import { useState } from 'react';
import { ModalDialogView, type ModalDialogViewProps } from './ModalDialogView';

export type ModalDialogProps = Omit<ModalDialogViewProps, 'isScrolled' | 'onScroll'>;

/** The dialog that is shown unless the options contain a `componentElement`. */
export function ModalDialog(props: ModalDialogProps) {
  const [isScrolled, setIsScrolled] = useState(false);
  return (
    <ModalDialogView
      {...props}
      isScrolled={isScrolled}
      onScroll={({ currentTarget }) => setIsScrolled(currentTarget.scrollTop > 0)}
    />
  );
}
