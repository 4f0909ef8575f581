/*
 * Runs both functions on addresses and log texts: one puts asterisks in place of secret values,
 * the other drops whole parameters from an address's query.
 */
import { expect, test } from 'vitest';
import { maskSecrets, removeSecrets } from './maskSecrets';

// In the row with `%3Fsid%3Dabc%26page`, the "F" before `sid` ends an encoded character, so it
// doesn't count as part of a longer name. The value ends at `%26`, an encoded "&".
test.each([
  [
    'https://a.example/ta/x.home?@rtm=1&MobileTicket=t.1-2%2B&sid=7/8==&is_mobile=true#/reports/5',
    'https://a.example/ta/x.home?@rtm=1&MobileTicket=***&sid=***&is_mobile=true#/reports/5',
  ],
  ['wss://a.example/ta/ws?sft=abc&asid=def', 'wss://a.example/ta/ws?sft=***&asid=***'],
  [
    'mobile_ticket=1 TouchIdToken=2 ActiveSessionId=3',
    'mobile_ticket=*** TouchIdToken=*** ActiveSessionId=***',
  ],
  ['{"sid":"a/b","state":"ACTIVE","psid":null}', '{"sid":"***","state":"ACTIVE","psid":***}'],
  ['back=%2Fta%2Fx.home%3Fsid%3Dabc%26page%3D2', 'back=%2Fta%2Fx.home%3Fsid%3D***%26page%3D2'],
  ['at run (https://a.example/x.js?sid=9:12:7)', 'at run (https://a.example/x.js?sid=***)'],
  // Values stay readable if their names merely end like a secret's name.
  ['reside=1&beside=2, Ticket: none', 'reside=1&beside=2, Ticket: none'],
])('%s', (text, masked) => {
  expect(maskSecrets(text)).toBe(masked);
});

// Where the secret was the only parameter, the question mark goes too. A question mark after "#"
// starts no query, so that `sid` stays.
test.each([
  [
    'https://a.example/ta/x.home?@rtm=1&ActiveSessionId=4-x&sid=7/8==#reports/charts',
    'https://a.example/ta/x.home?@rtm=1#reports/charts',
  ],
  ['https://a.example/ta/x.home?ActiveSessionId=4', 'https://a.example/ta/x.home'],
  ['/ta/x.home#list?sid=3', '/ta/x.home#list?sid=3'],
  ['/ta/x.home?side=a%20b#list?sid=3', '/ta/x.home?side=a%20b#list?sid=3'],
])('%s is handed on as %s', (address, shared) => {
  expect(removeSecrets(address)).toBe(shared);
});
