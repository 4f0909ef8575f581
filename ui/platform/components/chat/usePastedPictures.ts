import { User } from '@tovu/runtime';
import { type ClipboardEvent, useRef, useState } from 'react';
import { createTaskQueue } from '../../core/async/createTaskQueue';
import { insertText } from '../../core/dom/insertText';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { randomString } from '../../core/text/stringUtils';
import { hasSameContent } from './chatInputUtils';

interface PastedPicturesOptions {
  /** Whether images can be attached at the moment. */
  isAvailable: boolean;
  onFileChange?: (files: File[]) => void;
}

/** Attaches pasted images. Each one is attached only once per message. */
export function usePastedPictures({ isAvailable, onFileChange }: PastedPicturesOptions) {
  const [inTurn] = useState(createTaskQueue);
  /** The images that were attached to the current message. */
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
  // Calls the latest callback, which may have changed since the paste.
  const report = useEvent((files: File[]) => onFileChange?.(files));

  const handlePaste = (event: ClipboardEvent<HTMLTextAreaElement>) => {
    const pictures = [...event.clipboardData.items]
      .filter(({ kind, type }) => kind === 'file' && type.startsWith('image/'))
      .flatMap((item) => item.getAsFile() ?? []);
    if (!pictures.length) return;
    // Prevents the browser's own paste at once, before it is known which images are attached already.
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
