import { User } from '@tovu/runtime';
import { type ClipboardEvent, useRef, useState } from 'react';
import { createTaskQueue } from '../../core/async/createTaskQueue';
import { insertText } from '../../core/dom/insertText';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { randomString } from '../../core/text/stringUtils';
import { hasSameContent } from './chatInputUtils';

interface PastedPicturesOptions {
  /** Whether pictures can be taken now. */
  isAvailable: boolean;
  onFileChange?: (files: File[]) => void;
}

/** Takes the pictures out of what is pasted, each once for a message. */
export function usePastedPictures({ isAvailable, onFileChange }: PastedPicturesOptions) {
  const [inTurn] = useState(createTaskQueue);
  /** Those that the owner has got since the last message. */
  const taken = useRef<File[]>([]);

  const takeNew = useEvent(async (pictures: readonly File[]) => {
    const files: File[] = [];
    for (const picture of pictures) {
      const isSame = await Promise.all(taken.current.map((file) => hasSameContent(file, picture)));
      if (isSame.includes(true)) continue;
      taken.current.push(picture);
      files.push(rename(picture));
    }
    if (files.length) report(files);
  });
  // By then there may be a newer one.
  const report = useEvent((files: File[]) => onFileChange?.(files));

  const handlePaste = (event: ClipboardEvent<HTMLTextAreaElement>) => {
    const pictures = [...event.clipboardData.items]
      .filter(({ kind, type }) => kind === 'file' && type.startsWith('image/'))
      .flatMap((item) => item.getAsFile() ?? []);
    if (!pictures.length) return;
    // Whether a picture is new turns out too late to stop the browser.
    event.preventDefault();
    insertText(event.currentTarget, event.clipboardData.getData('text/plain'));
    const isOn = User.isToggleEnabled('NAVIX_AI_ENABLE_IMAGE_PASTE');
    if (isOn && isAvailable && onFileChange) inTurn(() => takeNew(pictures));
  };
  const forgetPictures = () => {
    taken.current = [];
  };
  return { handlePaste, forgetPictures };
}

function rename(picture: File) {
  const { type } = picture;
  return new File([picture], `Image-${randomString()}.${type.split('/')[1] || 'png'}`, { type });
}
