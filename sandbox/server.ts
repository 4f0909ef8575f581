/*
 * Runs the simulated service and the pages on one HTTP server, which starts to listen only after
 * both are set up.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import express from 'express';
import { servePages } from './servePages';
import { createService } from './service/createService';

const wanted = Number(process.env.PORT ?? 4000);
const app = express();
const server = createServer(app);

// Comes before the pages, so the service's handlers see a request first.
app.use(createService(server));
await servePages(app, server);

server.once('error', (error) => {
  const isTaken = 'code' in error && error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${wanted} is taken: set PORT to another one.` : error);
  process.exit(1);
});
server.listen(wanted, () => {
  // Reads the actual port, since with PORT=0 the system picks a free one.
  const { port } = server.address() as AddressInfo;
  const address = `http://localhost:${port}`;
  console.log(`Worvio runs at ${address}/`);
  // Sends this server's address to the program that has started it, and with which the server ends.
  process.send?.(address);
});
process.once('disconnect', () => process.exit());
