import { createReadStream, existsSync, readFileSync, statSync } from 'node:fs'
import { createServer, request, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join, normalize } from 'node:path'
import { ACCESS_CODE } from '../sandbox/areas/referral'
import { PASSCODE } from '../sandbox/people'

/** Where the app's files come from: a folder with the exported build, or a development server, which may still be building, so many per cent. */
type Source = { folder: string } | { port: number; building?: number }
/** `port` is a wish: if it is taken, the next free one serves. The rest is read anew for each request. */
type Options = { port: number; sandboxUrl: string; controlUrl: string; source: Source }

export type WebServer = { url: string; close: () => Promise<void> }

const KINDS: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.map': 'application/json',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webm': 'video/webm',
}

const panelFile = (name: string) => readFileSync(join(import.meta.dirname, 'panel', name), 'utf8')

/**
 * The app's own origin. It tells each page which sandbox it lives in, puts the panel of the played phone beside it
 * on wide windows, and forwards the hosted pages, which must share the app's origin.
 */
export async function startWebServer(options: Options): Promise<WebServer> {
  const inWorld = (page: string) => {
    const told = { sandbox: options.sandboxUrl, controls: options.controlUrl, 'access-code': ACCESS_CODE, passcode: PASSCODE }
    const tags = Object.entries(told).map(([name, content]) => `<meta name="${name}" content="${content}">`)
    return page.replace('<head>', `<head>${tags.join('')}`)
  }
  const withPanel = (page: string) => inWorld(page.replace('<title>', '<script src="/panel/panel.js"></script><title>'))

  const server = createServer((req, res) => {
    const { sandboxUrl, source } = options
    const path = pathOf(req)
    if (path.startsWith('/hosted/')) return forward(req, res, Number(new URL(sandboxUrl).port))
    if (path.startsWith('/panel/')) return send(res, KINDS['.js']!, panelFile('panel.js'))
    const person = /^\/sign-in-as\/([\w.@+-]+)$/.exec(path)?.[1]
    if (person) return send(res, KINDS['.html']!, inWorld(panelFile('sign-in-as.html')))
    if ('port' in source) {
      if (!wantsPage(req)) return forward(req, res, source.port)
      if (source.building !== undefined) return send(res, KINDS['.html']!, withPanel(panelFile('being-built.html').replace('0 %', `${source.building} %`)))
      return forward(req, res, source.port, withPanel)
    }
    sendFile(res, source.folder, path, withPanel)
  })
  server.on('upgrade', (req, socket, first) => {
    if (!('port' in options.source)) return void socket.destroy()
    const onward = request({ port: options.source.port, path: req.url, method: req.method, headers: req.headers })
    onward.on('upgrade', (answer, upstream, rest) => {
      const lines = Object.entries(answer.headers).map(([name, value]) => `${name}: ${String(value)}`)
      socket.write(['HTTP/1.1 101 Switching Protocols', ...lines, '', ''].join('\r\n'))
      upstream.write(first)
      socket.write(rest)
      upstream.pipe(socket).pipe(upstream)
      upstream.on('error', () => socket.destroy())
      socket.on('error', () => upstream.destroy())
    })
    onward.on('error', () => socket.destroy())
    onward.end()
  })
  await listen(server, options.port)
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () => {
      server.closeAllConnections()
      return new Promise((resolve) => server.close(() => resolve()))
    },
  }
}

async function listen(server: Server, wished: number): Promise<void> {
  for (let port = wished; ; port++) {
    const failure = await new Promise<NodeJS.ErrnoException | null>((resolve) => {
      server.once('error', resolve)
      server.listen(port, () => resolve(null))
    })
    server.removeAllListeners('error')
    if (!failure) return
    if (failure.code !== 'EADDRINUSE' || port > wished + 500) throw failure
  }
}

/** An address that cannot be read, such as "/pay/100%", stays as it was typed. */
function pathOf({ url = '/' }: IncomingMessage): string {
  try {
    return decodeURIComponent(new URL(url, 'http://localhost').pathname)
  } catch {
    return url
  }
}

const wantsPage = (req: IncomingMessage) => req.headers.accept?.includes('text/html') ?? false

function send(res: ServerResponse, kind: string, body: string): void {
  res.writeHead(200, { 'Content-Type': kind, 'Cache-Control': 'no-store' }).end(body)
}

function sendFile(res: ServerResponse, folder: string, path: string, page: (html: string) => string): void {
  const file = join(folder, normalize(path))
  if (file.startsWith(folder) && extname(file) && existsSync(file) && statSync(file).isFile()) {
    res.writeHead(200, { 'Content-Type': KINDS[extname(file)] ?? 'application/octet-stream' })
    createReadStream(file).pipe(res)
  } else if (extname(path) && !path.includes('.html')) res.writeHead(404).end()
  else send(res, KINDS['.html']!, page(readFileSync(join(folder, 'index.html'), 'utf8')))
}

function forward(req: IncomingMessage, res: ServerResponse, port: number, change?: (body: string) => string): void {
  const headers = { ...req.headers, ...(change && { 'accept-encoding': 'identity' }) }
  const onward = request({ port, path: req.url, method: req.method, headers }, (answer) => {
    const isPage = change && answer.headers['content-type']?.includes('text/html')
    if (!isPage) {
      res.writeHead(answer.statusCode ?? 502, answer.headers)
      answer.pipe(res)
      return
    }
    const parts: Buffer[] = []
    answer.on('data', (part: Buffer) => parts.push(part)).on('end', () => send(res, KINDS['.html']!, change(Buffer.concat(parts).toString())))
  })
  onward.on('error', () => {
    if (!res.headersSent) res.writeHead(502)
    res.end('The server behind this address does not answer.')
  })
  req.pipe(onward)
}
