import ArrowBigUp from 'lucide-react-native/icons/arrow-big-up';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import ArrowRightLeft from 'lucide-react-native/icons/arrow-right-left';
import Bell from 'lucide-react-native/icons/bell';
import BookOpen from 'lucide-react-native/icons/book-open';
import Bookmark from 'lucide-react-native/icons/bookmark';
import Calendar from 'lucide-react-native/icons/calendar';
import Camera from 'lucide-react-native/icons/camera';
import Captions from 'lucide-react-native/icons/captions';
import ChartNoAxesColumn from 'lucide-react-native/icons/chart-no-axes-column';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Copy from 'lucide-react-native/icons/copy';
import Crown from 'lucide-react-native/icons/crown';
import Delete from 'lucide-react-native/icons/delete';
import Download from 'lucide-react-native/icons/download';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import FaceAngry from 'lucide-react-native/icons/face-angry';
import FaceGrinning from 'lucide-react-native/icons/face-grinning';
import FaceNeutral from 'lucide-react-native/icons/face-neutral';
import FaceSlightlyFrowning from 'lucide-react-native/icons/face-slightly-frowning';
import FaceSlightlySmiling from 'lucide-react-native/icons/face-slightly-smiling';
import FastForward from 'lucide-react-native/icons/fast-forward';
import Flag from 'lucide-react-native/icons/flag';
import Flame from 'lucide-react-native/icons/flame';
import Gauge from 'lucide-react-native/icons/gauge';
import Gift from 'lucide-react-native/icons/gift';
import Globe from 'lucide-react-native/icons/globe';
import Hand from 'lucide-react-native/icons/hand';
import Headphones from 'lucide-react-native/icons/headphones';
import Heart from 'lucide-react-native/icons/heart';
import House from 'lucide-react-native/icons/house';
import ImageIcon from 'lucide-react-native/icons/image';
import Info from 'lucide-react-native/icons/info';
import Keyboard from 'lucide-react-native/icons/keyboard';
import Languages from 'lucide-react-native/icons/languages';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import Link from 'lucide-react-native/icons/link';
import List from 'lucide-react-native/icons/list';
import Lock from 'lucide-react-native/icons/lock';
import LockOpen from 'lucide-react-native/icons/lock-open';
import LogOut from 'lucide-react-native/icons/log-out';
import Mail from 'lucide-react-native/icons/mail';
import MapIcon from 'lucide-react-native/icons/map';
import Maximize from 'lucide-react-native/icons/maximize';
import Medal from 'lucide-react-native/icons/medal';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Mic from 'lucide-react-native/icons/mic';
import MicOff from 'lucide-react-native/icons/mic-off';
import Minimize from 'lucide-react-native/icons/minimize';
import Minus from 'lucide-react-native/icons/minus';
import Pause from 'lucide-react-native/icons/pause';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';
import Play from 'lucide-react-native/icons/play';
import Plus from 'lucide-react-native/icons/plus';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Repeat from 'lucide-react-native/icons/repeat';
import Rewind from 'lucide-react-native/icons/rewind';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import Search from 'lucide-react-native/icons/search';
import Send from 'lucide-react-native/icons/send';
import Settings from 'lucide-react-native/icons/settings';
import Share2 from 'lucide-react-native/icons/share-2';
import SkipBack from 'lucide-react-native/icons/skip-back';
import SkipForward from 'lucide-react-native/icons/skip-forward';
import Snail from 'lucide-react-native/icons/snail';
import Sparkles from 'lucide-react-native/icons/sparkles';
import Star from 'lucide-react-native/icons/star';
import Target from 'lucide-react-native/icons/target';
import ThumbsUp from 'lucide-react-native/icons/thumbs-up';
import Trash2 from 'lucide-react-native/icons/trash-2';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import Trophy from 'lucide-react-native/icons/trophy';
import User from 'lucide-react-native/icons/user';
import Users from 'lucide-react-native/icons/users';
import Video from 'lucide-react-native/icons/video';
import Volume2 from 'lucide-react-native/icons/volume-2';
import VolumeX from 'lucide-react-native/icons/volume-x';
import Wifi from 'lucide-react-native/icons/wifi';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import X from 'lucide-react-native/icons/x';

import { CommonColors } from '#/theme/colors';

/** Each icon is imported from its own file, so that the app's bundle contains only these. */
const DRAWINGS = {
  left: ChevronLeft,
  right: ChevronRight,
  up: ChevronUp,
  down: ChevronDown,
  'arrow-left': ArrowLeft,
  'arrow-right': ArrowRight,
  swap: ArrowRightLeft,
  x: X,
  check: Check,
  'check-circle': CircleCheck,
  'x-circle': CircleX,
  search: Search,
  mic: Mic,
  'mic-off': MicOff,
  volume: Volume2,
  'volume-off': VolumeX,
  headphones: Headphones,
  play: Play,
  pause: Pause,
  rewind: Rewind,
  forward: FastForward,
  repeat: Repeat,
  speed: Gauge,
  snail: Snail,
  refresh: RefreshCw,
  restart: RotateCcw,
  'skip-back': SkipBack,
  'skip-forward': SkipForward,
  eye: Eye,
  'eye-off': EyeOff,
  star: Star,
  heart: Heart,
  bookmark: Bookmark,
  'thumbs-up': ThumbsUp,
  hand: Hand,
  'face-angry': FaceAngry,
  'face-sad': FaceSlightlyFrowning,
  'face-neutral': FaceNeutral,
  'face-glad': FaceSlightlySmiling,
  'face-laughing': FaceGrinning,
  lock: Lock,
  unlock: LockOpen,
  settings: Settings,
  user: User,
  users: Users,
  bell: Bell,
  home: House,
  book: BookOpen,
  message: MessageCircle,
  send: Send,
  translate: Languages,
  captions: Captions,
  globe: Globe,
  wifi: Wifi,
  'wifi-off': WifiOff,
  alert: TriangleAlert,
  info: Info,
  help: CircleQuestionMark,
  idea: Lightbulb,
  trash: Trash2,
  edit: Pencil,
  plus: Plus,
  minus: Minus,
  download: Download,
  share: Share2,
  copy: Copy,
  link: Link,
  image: ImageIcon,
  camera: Camera,
  video: Video,
  phone: Phone,
  mail: Mail,
  calendar: Calendar,
  clock: Clock,
  trophy: Trophy,
  medal: Medal,
  crown: Crown,
  gift: Gift,
  flag: Flag,
  flame: Flame,
  target: Target,
  map: MapIcon,
  chart: ChartNoAxesColumn,
  sparkles: Sparkles,
  list: List,
  delete: Delete,
  shift: ArrowBigUp,
  keyboard: Keyboard,
  more: Ellipsis,
  maximize: Maximize,
  minimize: Minimize,
  'log-out': LogOut,
} as const;

export type IconName = keyof typeof DRAWINGS;
export const ICON_NAMES = Object.keys(DRAWINGS) as IconName[];

interface Props {
  name: IconName;
  /** Width and height in points. */
  size?: number;
  color?: string;
  strokeWidth?: number;
  /** Fills the shape, for example for a chosen star or heart. */
  filled?: boolean;
}

/** A line icon. Screen readers skip it, so the control around it needs a label. */
export function Icon({
  name,
  size = 24,
  color = CommonColors.text1,
  strokeWidth = 2,
  filled = false,
}: Props) {
  const Drawing = DRAWINGS[name];
  return (
    <Drawing
      size={size}
      color={color}
      strokeWidth={strokeWidth}
      fill={filled ? color : 'none'}
      // Keeps browsers from squeezing the icon beside a long text.
      style={{ flexShrink: 0 }}
      aria-hidden
    />
  );
}
