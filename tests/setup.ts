// Each file of tests runs this one anew. What it imports is loaded once, with all that it remembers.
import './browser'
