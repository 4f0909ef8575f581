/*
 * Shows the chat input with files, drafts and dictation. `Composer` plays the part of the page: it
 * keeps the files in its state, passes them to `ChatInput`, and updates them when files are added,
 * removed or sent.
 */
import { useState } from 'react';
import { ChatInput } from './ChatInput';
import type { ChatInputProps } from './chatInputConstants';

/**
 * The minimum of 0 lets the column become narrower than its content, so that a long file name
 * can't widen it.
 */
const column = { display: 'grid', gap: 24, maxWidth: 560, gridTemplateColumns: 'minmax(0, 1fr)' };

/** Holds the selected files, as a page does, and shows what was sent. */
function Composer({ selectedFiles = [], speechProps, ...props }: ChatInputProps) {
  // The prop supplies only the initial files; later changes to it have no effect.
  const [files, setFiles] = useState(selectedFiles);
  const [sent, setSent] = useState('');
  const send = (text: string) => {
    // Leaves out an empty text, so that sending just one picture gives "Gate 4.png" without a
    // comma in front.
    setSent([text, ...files.map(({ name }) => name)].filter(Boolean).join(', '));
    setFiles([]);
  };
  // The props after the spread win over those of the example, so the files stay under this
  // component's control. A removed file is found by identity, not by name.
  return (
    <div style={{ display: 'grid', gap: 8, gridTemplateColumns: 'minmax(0, 1fr)' }}>
      <ChatInput
        label="Ask about your team"
        placeholder="Ask about your team"
        {...props}
        speechProps={{ isVisible: true, ...speechProps }}
        selectedFiles={files}
        onMessageSend={send}
        onDeleteFile={(_name, file) => setFiles(files.filter((other) => other !== file))}
        attachmentProps={{
          isVisible: true,
          isAllowMultipleFilesUpload: true,
          fileType: 'image/*,.pdf,.xlsx',
          onChange: () => send(''),
          onFileChange: (added) => setFiles([...files, ...added]),
        }}
      />
      {sent && <p role="status">Sent: {sent}</p>}
    </div>
  );
}

/** Dictated messages are sent automatically if the service recognizes that the user wants this. */
export const Assistant = () => (
  <div style={column}>
    <Composer
      theme="navix"
      speechProps={{
        autoSend: { type: 'on-intent', useCleanMessage: true },
        // Ctrl+M or Cmd+M. The lower case makes it work with Shift or Caps Lock too.
        keybind: (event) => (event.ctrlKey || event.metaKey) && event.key.toLowerCase() === 'm',
      }}
    />
  </div>
);

/**
 * The content is just zero bytes, since only the name and the size matter here.
 */
const createFile = (name: string, size: number) => new File([new Uint8Array(size)], name);
/**
 * Includes a name without an extension and a file of 0 bytes. Five files are also more than
 * `AttachedFiles` shows directly, be it one or three.
 */
const FILES = [
  createFile('Overtime in June, Warehouse 4.xlsx', 48_000),
  createFile('Gate 4.png', 512_000),
  createFile('Agreement.pdf', 1_300_000),
  createFile('Notes', 900),
  createFile('Empty.txt', 0),
];
const FIVE_LINES =
  'Please look at these:\n1. Early shifts\n2. Late shifts\n3. Sundays\n4. Holidays';

export const Files = () => (
  <div style={column}>
    <Composer selectedFiles={FILES} />
    <Composer
      selectedFiles={FILES}
      isFullPageModeOn
      draft={FIVE_LINES}
      fileErrors={[
        {
          id: 1,
          type: 'error',
          message: '“Plan.dwg” can’t be attached. Choose a picture or a PDF.',
        },
      ]}
    />
  </div>
);

/**
 * The last input is used without `Composer`, and so without speech, attachments or handlers.
 */
export const Texts = () => (
  <div style={column}>
    <Composer draft="Who is off on Friday?" />
    <Composer draft={FIVE_LINES} />
    <Composer isDisabled draft="While an answer is on its way" />
    <ChatInput label="Type your message" placeholder="Type your message" isDisabled />
  </div>
);
