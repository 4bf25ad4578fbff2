/** A browser keeps the sign-in by itself. */
export {getAuth as connectAuth} from 'firebase/auth';
