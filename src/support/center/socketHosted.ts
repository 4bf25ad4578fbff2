import {io} from 'socket.io-client';
import {settings} from '../../settings';
import type {Hear, SupportSocket} from './socket';

/** Where the server was the one to end it, the library leaves another try to the app. */
const AGAIN = 2000;

/** The connection to a real support server. */
export function hosted(hear: Hear): SupportSocket {
  const {origin, pathname} = new URL(settings.support);
  const socket = io(origin, {path: `${pathname.replace(/\/$/, '')}/socket.io`, autoConnect: false});
  let wanted = false;
  const again = () => void setTimeout(() => wanted && !socket.active && socket.connect(), AGAIN);
  socket.on('connect', () => hear('connect'));
  socket.on('disconnect', () => {
    hear('disconnect');
    again();
  });
  socket.on('connect_error', again);
  socket.onAny(hear);
  return {
    connect() {
      wanted = true;
      socket.connect();
    },
    disconnect() {
      wanted = false;
      socket.disconnect();
    },
    emit(event, payload) {
      if (!socket.connected) return new Promise(() => {});
      socket.emit(event, payload);
      return Promise.resolve();
    },
  };
}
