// Proxies unhandled requests to Metro, so that in development the app has fast refresh and shares one origin
// with its services.
import { type IncomingMessage, request } from 'node:http';
import { isOwnPage } from '@/server/requestGuard';
import { developmentApp, type WebApp } from './routes';

export function metroApp(metroUrl: string): Pick<WebApp, 'app' | 'attach'> {
  const metro = new URL(metroUrl);
  return {
    async app(c) {
      const { pathname, search } = new URL(c.req.url);
      const { method, headers, body } = c.req.raw;
      const options = { method, headers, body, duplex: 'half' } as RequestInit;
      const path = ['/app', developmentApp].includes(pathname) ? '/' : pathname;
      const answer = await fetch(new URL(path + search, metro), options);
      const passedOn = new Headers(answer.headers);
      // The answer has been unpacked on the way.
      passedOn.delete('content-encoding');
      passedOn.delete('content-length');
      return new Response(answer.body, { status: answer.status, headers: passedOn });
    },
    attach(server) {
      server.on('upgrade', (incoming: IncomingMessage, socket, head) => {
        const { url: path, headers, method } = incoming;
        // Fast refresh sends source code.
        if (headers.origin && !isOwnPage(headers.origin, headers.host)) return void socket.destroy();
        const onward = request({ host: metro.hostname, port: metro.port, path, headers, method });
        onward.on('upgrade', (answer, metroSocket, metroHead) => {
          const lines = Object.entries(answer.headers).map(([name, value]) => `${name}: ${value}\r\n`);
          socket.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('')}\r\n`);
          socket.write(metroHead);
          metroSocket.write(head);
          metroSocket.pipe(socket).pipe(metroSocket);
          metroSocket.on('error', () => socket.destroy());
          socket.on('error', () => metroSocket.destroy());
        });
        onward.on('error', () => socket.destroy());
        onward.end();
      });
    },
  };
}
